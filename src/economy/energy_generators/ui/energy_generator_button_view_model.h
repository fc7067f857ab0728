#pragma once

#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEnergyGeneratorService;
class MapLevelService;
class UIService;

// The HUD's button with the time that is left to a generator: the one that ends first.
class EnergyGeneratorButtonViewModel final : public BaseLiveOpsButtonViewModel {
public:
    engine::Property<bool> TimerOut{this};
    engine::Property<bool> IsLiveOpsIslands{this};
    engine::Property<bool> CanTrack{this};

    void Construct(IEnergyGeneratorService& generators, MapLevelService& mapLevels, UIService& ui);
    void TrackGenerator();
    void OnClick();
    void OnUpdate() override;

    BOUND(TimerOut, IsLiveOpsIslands, CanTrack, OnClick)
    RECORD_FROM(BaseLiveOpsButtonViewModel, EnergyGeneratorButtonViewModel)

private:
    void OnInit() override;

    IEnergyGeneratorService* _generators = nullptr;
    MapLevelService* _mapLevels = nullptr;
    UIService* _ui = nullptr;
    EntityPtr _trackingGenerator;
};

}  // namespace game
