#include "economy/energy_generators/ui/energy_generator_info_view_model.h"

#include <utility>

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas_group.h"
#include "map/levels/map_level_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::EnergyGeneratorInfoViewModel)

namespace game {

using namespace engine;

void EnergyGeneratorInfoViewModel::Construct(VisualSystemSettings& settings, MapLevelService& mapLevels) {
    _settings = &settings;
    _mapLevels = &mapLevels;
}

void EnergyGeneratorInfoViewModel::Init(const EntityPtr& generator) {
    _generator = generator;
    IsLiveOpsIslands = _mapLevels->GetLevelType() == MapLevelType::LiveOpsIsland;
    OnUpdate();
}

void EnergyGeneratorInfoViewModel::Show(float duration, float delay) {
    FadeTo(*_canvasGroup, 1, duration).Delay(delay);
}

void EnergyGeneratorInfoViewModel::Hide(float duration, float delay) {
    FadeTo(*_canvasGroup, 0, duration).Delay(delay);
}

void EnergyGeneratorInfoViewModel::Hide() { _canvasGroup->Alpha = 0; }

void EnergyGeneratorInfoViewModel::OnUpdate() {
    if (!_generator) return;
    const auto& generator = _generator->Get<EnergyGeneratorComponent>();
    IsDisplayingTime = !generator.IsFilled() && !_generator->Get<IUpdatableEntity>().IsFinished;
    TimeSpan left = TimeSpan::FromSeconds(generator.SecondsPerEnergy - generator.TimeFromLastEnergy);
    NextEnergyTime = TimeInfo{NextEnergyTime->TotalTime, WholeSecondsLeft(left)};

    if (std::exchange(_currentEnergy, generator.CurrentEnergy) == generator.CurrentEnergy) return;
    Color color = generator.IsFilled() ? _settings->EnergyPanel.OverflowColor : _settings->EnergyPanel.EnoughColor;
    CapacityText = Format("<color={0}>{1}</color>/{2}", color, generator.CurrentEnergy, generator.MaxCapacity);
}

}  // namespace game
