#include "economy/energy_generators/ui/energy_generator_button_view_model.h"

#include "economy/energy/i_energy_generator_service.h"
#include "economy/energy_generators/ui/energy_generator_help_window.h"
#include "engine/scene/define_component.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::EnergyGeneratorButtonViewModel)

namespace game {

using namespace engine;

void EnergyGeneratorButtonViewModel::Construct(IEnergyGeneratorService& generators, MapLevelService& mapLevels,
                                               UIService& ui) {
    _generators = &generators;
    _mapLevels = &mapLevels;
    _ui = &ui;
}

void EnergyGeneratorButtonViewModel::OnInit() {
    TrackGenerator();
    IsLiveOpsIslands = _mapLevels->GetLevelType() == MapLevelType::LiveOpsIsland;
}

void EnergyGeneratorButtonViewModel::TrackGenerator() {
    _trackingGenerator = _generators->GetGeneratorForTracking();
    CanTrack = _trackingGenerator != nullptr;
    Timer = TimeSpan{};
    ShowNotification = TimerOut = false;
    if (_trackingGenerator) Icon = SpriteRef(_trackingGenerator->Config->IconPath);
    OnUpdate();
}

void EnergyGeneratorButtonViewModel::OnUpdate() {
    if (!_trackingGenerator) return;
    Timer = TwoUnitsLeft(TimeSpan::FromSeconds(_trackingGenerator->Get<IUpdatableEntity>().TimeLeft));
    ShowNotification = TimerOut = *Timer == TimeSpan{};
}

void EnergyGeneratorButtonViewModel::OnClick() {
    _ui->ShowWindow<EnergyGeneratorHelpWindow>([](EnergyGeneratorHelpWindow& window) { window.Init(); });
}

}  // namespace game
