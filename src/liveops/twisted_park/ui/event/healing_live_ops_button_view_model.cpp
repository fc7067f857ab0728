#include "liveops/twisted_park/ui/event/healing_live_ops_button_view_model.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/liveops/island_configs.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::HealingLiveOpsButtonViewModel)

namespace game {

using namespace engine;

void HealingLiveOpsButtonViewModel::Construct(ParkHealingLiveOpsService& parkEvents, ITwistedDailyRewardsService& daily,
                                              ITwistedAreaServiceAdapter& areas, ITwistedParkPresenter& presenter,
                                              ITwistedParkVariantService& variants, const EntityChainService& chains) {
    _parkEvents = &parkEvents;
    _daily = &daily;
    _areas = &areas;
    _presenter = &presenter;
    _variants = &variants;
    _chains = &chains;
}

void HealingLiveOpsButtonViewModel::OnInit() {
    _event = _parkEvents->TryGetProcessor(Id());
    if (!_event) LogError("No processor found for healing live ops with id " + Id());
}

void HealingLiveOpsButtonViewModel::OnUpdate() {
    if (!_event) return;
    const ParkHealingData& data = _event->Data();
    ShowTimeOf(*_event, _event->Config().Duration);
    LiveOpsTimer = TwoUnitsLeft(*Timer);
    HasUncollectedReward = data.IsTreeAlertActive && (data.HasUnclaimedRewards || _daily->CanCollectReward());
    ShowNotification = *HasUncollectedReward || _areas->CanHealNextArea() || HasFind();
}

bool HealingLiveOpsButtonViewModel::HasFind() const {
    const HealingItemRewardConfig* finds = _variants->HealingItemRewards();
    auto waits = [this](const std::string& id) {
        return _chains->IsEntityExplored(id) && !_chains->IsEntityCollected(id);
    };
    return finds && std::ranges::any_of(finds->ItemIds, waits);
}

void HealingLiveOpsButtonViewModel::OnClick() { _presenter->OpenPark(Id(), false, ITwistedParkPresenter::kAtOnce); }

}  // namespace game
