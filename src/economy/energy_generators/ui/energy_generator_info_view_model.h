#pragma once

#include <string>

#include "economy/energy_generators/ui/i_energy_generator_looks.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class CanvasGroup;
}

namespace game {

class MapLevelService;
struct VisualSystemSettings;

// Below a generator: what it holds, and when the next unit comes.
class EnergyGeneratorInfoViewModel final : public ViewModelBehaviour,
                                           public IEnergyGeneratorInfo,
                                           public engine::IUpdated {
public:
    engine::Property<std::string> CapacityText{this};
    engine::Property<TimeInfo> NextEnergyTime{this};
    engine::Property<bool> IsDisplayingTime{this};
    engine::Property<bool> IsLiveOpsIslands{this};

    void Construct(VisualSystemSettings& settings, MapLevelService& mapLevels);
    void Init(const EntityPtr& generator) override;
    void Show(float duration, float delay) override;
    void Hide(float duration, float delay) override;
    void Hide() override;
    void OnUpdate() override;

    BOUND(CapacityText, NextEnergyTime, IsDisplayingTime, IsLiveOpsIslands)
    RECORD_FROM(ViewModelBehaviour, EnergyGeneratorInfoViewModel, _canvasGroup)

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;

    const VisualSystemSettings* _settings = nullptr;
    MapLevelService* _mapLevels = nullptr;
    EntityPtr _generator;
    int _currentEnergy = -1;
};

}  // namespace game
