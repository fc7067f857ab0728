#include "liveops/twisted_park/ui/tabs/twisted_park_tabs_view_model.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_animator.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_view_model.h"
#include "liveops/twisted_park/ui/tabs/decorations_view_model.h"
#include "liveops/twisted_park/ui/tabs/tab_item_view_model.h"
#include "ui/widgets/tab_animator.h"

DEFINE_COMPONENT(game::TabItemViewModel)
DEFINE_COMPONENT(game::DecorationsViewModel)
DEFINE_COMPONENT(game::TwistedParkTabsViewModel)

namespace game {

using namespace engine;

void TabItemViewModel::OnCreated() {
    Title = _title;
    IsVisible = true;
}

void TabItemViewModel::ItemClick() {
    Clicked();
    if (_tabAnimator) _tabAnimator->Click();
}

void DecorationsViewModel::Show(Skeleton& lianaOfTab) {
    _animator->SetTrigger("Play");
    for (Skeleton* liana : {_lianaLeft.Get(), &lianaOfTab}) {
        liana->SetAnimation(0, "Intro", false);
        liana->AddAnimation(0, "Idle", true);
    }
}

void TwistedParkTabsViewModel::Construct(ITwistedAreaServiceAdapter& areas, ITwistedDailyRewardsService& daily) {
    _areas = &areas;
    _daily = &daily;
}

void TwistedParkTabsViewModel::Init(bool isMapSelected) {
    if (!std::exchange(_isInited, true)) {
        _mapTab->Clicked.Add(*this, [this] { MapTabClickedHandler(); });
        _liveOpsTab->Clicked.Add(*this, [this] { LiveOpsTabClickedHandler(); });
    }
    IsMapSelected = false;
    IsLiveOpsSelected = false;
    isMapSelected ? MapTabClickedHandler() : LiveOpsTabClickedHandler();
}

void TwistedParkTabsViewModel::MapTabClickedHandler() {
    if (IsMapSelected && !IsLiveOpsSelected) return;
    Select(true);
    _mapViewModel->UpdateState();
    _decorationsViewModel->ShowMapState();
}

void TwistedParkTabsViewModel::LiveOpsTabClickedHandler() {
    if (!IsMapSelected && IsLiveOpsSelected) return;
    CancelMapAnimations();
    Select(false);
    _decorationsViewModel->ShowLiveOpsState();
}

void TwistedParkTabsViewModel::Select(bool isMap) {
    IsMapSelected = isMap;
    IsLiveOpsSelected = !isMap;
    _mapTab->IsSelected = isMap;
    _liveOpsTab->IsSelected = !isMap;
    IsMapWaiting = !isMap && (_areas->CanHealNextArea() || _daily->CanCollectReward());
}

void TwistedParkTabsViewModel::CancelMapAnimations() {
    _mapViewModel->CancelStateUpdate();
    _dailyRewardsAnimator->CancelRewardStateAnimation();
}

void TwistedParkTabsViewModel::BeforeClose() {
    CancelMapAnimations();
    _dailyRewardsAnimator->PlayClose();
}

}  // namespace game
