#include "economy/energy_generators/ui/energy_generator_help_button.h"

#include "economy/energy_generators/ui/energy_generator_help_window.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/button.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::EnergyGeneratorHelpButton)

namespace game {

void EnergyGeneratorHelpButton::OnStarted() {
    Owner().Get<engine::Button>()->Clicked.Add(
        *this, [this] { _windows->ShowInstanceAsync<EnergyGeneratorOfferInstructionViewModel>().Forget(); });
}

}  // namespace game
