#include "liveops/twisted_park/ui/event/healing_live_ops_button_view_model.h"

#include "board/chains/entity_chain.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "features/progression/items_book/item_book_service.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::HealingLiveOpsButtonViewModel)

namespace game {

using namespace engine;

void HealingLiveOpsButtonViewModel::Construct(ParkHealingLiveOpsService& parkEvents, ITwistedDailyRewardsService& daily,
                                              ITwistedAreaServiceAdapter& areas, ITwistedParkPresenter& presenter,
                                              ITwistedParkVariantService& variants, const ItemBookService& book) {
    _parkEvents = &parkEvents;
    _daily = &daily;
    _areas = &areas;
    _presenter = &presenter;
    _variants = &variants;
    _book = &book;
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
    const EntityChain* finds = _variants->HealingItemChain();
    return finds && _book->HasUncollectedReward(*finds->Config);
}

void HealingLiveOpsButtonViewModel::OnClick() { _presenter->OpenPark(Id(), false, ITwistedParkPresenter::kAtOnce); }

}  // namespace game
