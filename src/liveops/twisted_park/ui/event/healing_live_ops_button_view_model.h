#pragma once

#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace game {

class ITwistedAreaServiceAdapter;
class ITwistedDailyRewardsService;
class ITwistedParkPresenter;
class ITwistedParkVariantService;
class ItemBookService;
class ParkHealingLiveOpsProcessor;
class ParkHealingLiveOpsService;

// The HUD's button of the park's event. Its badge is shown when a reward or a gift for a find waits in the event, or a
// gift in the park, or when the player can heal the next area.
class HealingLiveOpsButtonViewModel final : public BaseLiveOpsButtonViewModel {
public:
    engine::Property<engine::TimeSpan> LiveOpsTimer{this};
    engine::Property<bool> HasUncollectedReward{this};

    void Construct(ParkHealingLiveOpsService& parkEvents, ITwistedDailyRewardsService& daily,
                   ITwistedAreaServiceAdapter& areas, ITwistedParkPresenter& presenter,
                   ITwistedParkVariantService& variants, const ItemBookService& book);
    void OnUpdate() override;
    void OnClick();

    BOUND(LiveOpsTimer, HasUncollectedReward, OnClick)
    RECORD_FROM(BaseLiveOpsButtonViewModel, HealingLiveOpsButtonViewModel)

private:
    void OnInit() override;
    // Whether a gift for a find waits.
    bool HasFind() const;

    const ParkHealingLiveOpsService* _parkEvents = nullptr;
    const ITwistedDailyRewardsService* _daily = nullptr;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
    ITwistedParkPresenter* _presenter = nullptr;
    const ITwistedParkVariantService* _variants = nullptr;
    const ItemBookService* _book = nullptr;
    const ParkHealingLiveOpsProcessor* _event = nullptr;
};

}  // namespace game
