#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"

// The prepared buttons in content/templates/ui use this component of the game, which doesn't exist in the engine's
// tests.
struct ButtonsSoundBinder : engine::Component {
    std::vector<engine::Ref<engine::Button>> _buttons;
    RECORD_FROM(engine::Component, ButtonsSoundBinder, _buttons)
};
DEFINE_COMPONENT(ButtonsSoundBinder)
