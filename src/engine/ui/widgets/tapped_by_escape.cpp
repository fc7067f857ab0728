#include "engine/input/input.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"

namespace engine {

// The Escape key taps the button if a finger could do that now.
class TappedByEscape final : public Component, public IUpdated {
public:
    void OnUpdate() override {
        if (!Input::Current().WentDown(Key::Escape)) return;
        if (Pointers::Current().Selected()) return;  // the key belongs to the text that is being typed
        PointerEvent tap{.Position = Frame::Of(Owner()).ScreenRect().Center()};
        tap.PressPosition = tap.Position;
        std::vector<RaycastHit> hits;
        Ui::Current().Raycast(tap.Position, hits);
        Object* top = hits.empty() ? nullptr : Pointers::HandlerOf<IPointerClickHandler>(hits.front().Target.Get());
        if (!top || Pointers::TakerOf(*top, tap) != &Owner()) return;
        Pointers::Send(Owner(), &IPointerClickHandler::OnPointerClick, tap);
    }

    RECORD_FROM(Component, TappedByEscape)
};

}  // namespace engine

DEFINE_COMPONENT(engine::TappedByEscape)
