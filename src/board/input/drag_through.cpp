#include "board/input/event_handler.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/pointers.h"

using namespace engine;

namespace game {

// For UI that hangs over the board and takes taps: passes a drag that begins there to the board, as if the board itself
// had been pressed. This drags the thing that the UI belongs to, or, if it can't be moved, the camera.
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
