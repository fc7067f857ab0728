/*
 * Sets the close button's lock when the component is enabled, or when an animation clip calls
 * SetInteractableInt. The proxy passes such a call from its own object on to the disabler.
 */
#include "ui/widgets/window_close_button_disabler.h"

#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"

namespace game {

void WindowCloseButtonDisabler::OnEnabled() {
    // If both flags are set, the second call comes last, so the button is asked to end up
    // unlocked.
    if (_disableOnEnable) SetInteractable(false);
    if (_enableOnEnable) SetInteractable(true);
}

// Makes the lock accessible to an animator on another object.
class CloseButtonDisablerProxy : public engine::Component {
public:
    // Any value except 0 unlocks it.
    void SetInteractableInt(int state) { _disabler->SetInteractable(state != 0); }

    BOUND(SetInteractableInt)
    RECORD_FROM(engine::Component, CloseButtonDisablerProxy, _disabler)

private:
    // Must be set before a clip calls the proxy, which uses it without a check.
    engine::Ref<WindowCloseButtonDisabler> _disabler;
};

}  // namespace game

DEFINE_COMPONENT(game::WindowCloseButtonDisabler)
CLIP_EVENTS(game::WindowCloseButtonDisabler, SetInteractableInt)
DEFINE_COMPONENT(game::CloseButtonDisablerProxy)
CLIP_EVENTS(game::CloseButtonDisablerProxy, SetInteractableInt)
