#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"

// The ready buttons in content/templates/ui name this component of the game, which the engine's tests run without.
struct ButtonsSoundBinder : engine::Component {
    std::vector<engine::Ref<engine::Button>> _buttons;
    RECORD_FROM(engine::Component, ButtonsSoundBinder, _buttons)
};
DEFINE_COMPONENT(ButtonsSoundBinder)
