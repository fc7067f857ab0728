#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class DecorationsViewModel;
class ITwistedAreaServiceAdapter;
class ITwistedDailyRewardsService;
class TabItemViewModel;
class TwistedParkDailyRewardsAnimator;
class TwistedParkMapViewModel;

class TwistedParkTabsViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsMapSelected{this};
    engine::Property<bool> IsLiveOpsSelected{this};
    engine::Property<bool> IsMapWaiting{this};  // something on the map can be healed or taken

    void Construct(ITwistedAreaServiceAdapter& areas, ITwistedDailyRewardsService& daily);
    void Init(bool isMapSelected);
    void MapTabClickedHandler();
    void LiveOpsTabClickedHandler();
    void BeforeClose();

    BOUND(IsMapSelected, IsLiveOpsSelected, IsMapWaiting)
    RECORD_FROM(ViewModelBehaviour, TwistedParkTabsViewModel, _mapTab, _liveOpsTab, _mapViewModel,
                _dailyRewardsAnimator, _decorationsViewModel)

private:
    void Select(bool isMap);
    // Ends all animations on the map at once.
    void CancelMapAnimations();

    engine::Ref<TabItemViewModel> _mapTab;
    engine::Ref<TabItemViewModel> _liveOpsTab;
    engine::Ref<TwistedParkMapViewModel> _mapViewModel;
    engine::Ref<TwistedParkDailyRewardsAnimator> _dailyRewardsAnimator;
    engine::Ref<DecorationsViewModel> _decorationsViewModel;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
    const ITwistedDailyRewardsService* _daily = nullptr;
    bool _isInited = false;
};

}  // namespace game
