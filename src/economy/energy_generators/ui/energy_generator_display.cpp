#include "economy/energy_generators/ui/energy_generator_display.h"

#include "economy/energy_generators/ui/energy_generator_button_view_model.h"
#include "economy/energy_generators/views/energy_generator_visual.h"
#include "liveops/framework/ui/hud/live_ops_panel_view_model.h"
#include "liveops/framework/ui/hud/live_ops_panels.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/visual_of.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/flights/flight_point.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

using namespace engine;

constexpr char kGeneratorButtonService[] = "EnergyGeneratorService";

bool EnergyGeneratorDisplay::TakesTaps(const GameEntity& generator) const {
    const auto* visual = VisualOf<EnergyGeneratorVisual>(generator);
    return visual && !visual->IsLeaving() && visual->ViewUI() && visual->ViewUI()->IsActive();
}

void EnergyGeneratorDisplay::SendEnergy(const GameEntity& generator, int amount) {
    _flights.SendEnergyUI(generator.View ? FlightPoint(generator.View->Owner()) : FlightPoint(), amount).Forget();
}

std::optional<float> EnergyGeneratorDisplay::PlayDestruction(const GameEntity& generator) {
    auto* visual = VisualOf<EnergyGeneratorVisual>(generator);
    if (!visual) return std::nullopt;
    visual->OnVisualDestroying();
    return visual->DestroyDelay();
}

void EnergyGeneratorDisplay::ShowButton() {
    LiveOpsPanelViewModel& panel = _panels.GetLiveOpsPanel();
    auto* button = dynamic_cast<EnergyGeneratorButtonViewModel*>(panel.TryGetButtonByService(kGeneratorButtonService));
    if (button) return button->TrackGenerator();
    panel.TryCreateButton(Constants::kEnergyGenerator, kGeneratorButtonService);
}

void EnergyGeneratorDisplay::HideButton() {
    _panels.GetLiveOpsPanel().TryDestroyButton(Constants::kEnergyGenerator, kGeneratorButtonService);
}

}  // namespace game
