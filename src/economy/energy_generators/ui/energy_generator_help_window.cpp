#include "economy/energy_generators/ui/energy_generator_help_window.h"

#include "economy/energy/i_energy_generator_service.h"
#include "engine/scene/define_component.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::EnergyGeneratorHelpWindow)
DEFINE_COMPONENT(game::EnergyGeneratorOfferInstructionViewModel)

namespace game {

using namespace engine;

void EnergyGeneratorHelpWindow::Construct(IEnergyGeneratorService& generators, MapLevelService& mapLevels) {
    _generators = &generators;
    _mapLevels = &mapLevels;
}

void EnergyGeneratorHelpWindow::Init() {
    _trackingGenerator = _generators->GetGeneratorForTracking();
    IsLiveOpsIslands = _mapLevels->GetLevelType() == MapLevelType::LiveOpsIsland;
    if (!_trackingGenerator) return;
    Name = _trackingGenerator->Config->Name;
    Icon = _trackingGenerator->Config->IconPath;
}

void EnergyGeneratorHelpWindow::OnUpdate() {
    if (IsClosing) return;
    float seconds = _trackingGenerator ? _trackingGenerator->Get<IUpdatableEntity>().TimeLeft : 0;
    Timer = WholeSecondsLeft(TimeSpan::FromSeconds(seconds));
    if (!_trackingGenerator) Close();
}

}  // namespace game
