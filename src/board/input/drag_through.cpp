#include "board/input/event_handler.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/pointers.h"

using namespace engine;

namespace game {

// On what hangs over the board and may take taps: a drag that begins there is the board's, as if it had been pressed
// itself. A sign belongs to its thing, which so comes along; from what stands fast the view is moved.
class DragThrough final : public Component, public IBeginDragHandler, public IDragHandler {
public:
    RECORD_FROM(Component, DragThrough)
    void Construct(EventHandler& board) { _board = board; }

    void OnBeginDrag(const PointerEvent& event) override {
        if (_board) Pointers::Current().PassPressOn(event, _board->Owner());
    }
    void OnDrag(const PointerEvent&) override {}

private:
    Ref<EventHandler> _board;
};

}  // namespace game

DEFINE_COMPONENT(game::DragThrough)
