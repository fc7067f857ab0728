/*
 * Decides which bubble hangs over the tree and fills it. UpdateState compares the tree's state
 * with the one stored last: when an area can be healed, it shows the heal bubble with its price,
 * and otherwise a common bubble as long as an alert is due. The events subscribed to in Init lead
 * back to UpdateState, and a tap on either bubble opens the map tab. Construct must come before
 * Init, which uses the services at once.
 */
#include "liveops/twisted_park/views/twisted_tree_ui.h"

#include "board/chains/entity_chain.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "liveops/twisted_park/views/twisted_tree.h"
#include "save/config/entities/game_entity_config.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/simple_bubbles.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/ui_view_factory.h"

DEFINE_COMPONENT(game::TwistedTreeUI)

namespace game {

using namespace engine;

void TwistedTreeUI::Construct(EntityUIServices& services, ParkHealingLiveOpsService& parkHealing,
                              ITwistedAreaServiceAdapter& areas, ITwistedDailyRewardsService& daily,
                              ITwistedParkVariantService& variants, LiveOpsDataProvider& liveOps) {
    _services = &services;
    _parkHealing = &parkHealing;
    _areas = &areas;
    _daily = &daily;
    _variants = &variants;
    _liveOps = &liveOps;
}

void TwistedTreeUI::Init() {
    IEventRouter& events = _services->Events;
    auto update = [this] { UpdateState(); };
    events.Get<TwistedPopupOpenedEvent>().Subscribe([this] { OnParkOpened(); }).AddTo(_subscriptions);
    events.Get<ParkHealingProgressUpdatedEvent>().Subscribe(update).AddTo(_subscriptions);
    events.Get<TwistedParkDailyRewardsUpdatedEvent>().Subscribe(update).AddTo(_subscriptions);
    events.Get<ParkHealingLevelStateUpdatedEvent>().Subscribe(update).AddTo(_subscriptions);
    UpdateUI();
}

void TwistedTreeUI::UpdateState() {
    // The alert and the price rest on live ops data, so nothing is decided until it is there.
    if (!_liveOps->Data) return;
    const TreeState before = std::exchange(_state, _tree->State());
    if (_state == TreeState::CanHealArea) {
        // The bubble is set up on entering the state or when it is missing. While the state lasts,
        // a change from 12 to 13 items just refreshes the numbers.
        if (before != _state || !_healBubble) HandleStateChange();
        return FillHealBubble();
    }
    // A heal bubble has to go first even if an alert is due, because CreateStateUI does nothing
    // while either bubble exists. A common bubble that is still due stays in place.
    if (before == TreeState::CanHealArea || !IsAlertDue()) DestroyStateUI();
    if (IsAlertDue()) CreateStateUI();
}

bool TwistedTreeUI::IsAlertDue() const {
    // A daily reward is reason enough, even with no event running.
    if (_daily->CanCollectReward()) return true;
    const ParkHealingLiveOpsProcessor* event = _parkHealing->GetActiveProcessor();
    if (!event) return false;
    const ParkHealingData& data = event->Data();
    // Rewards not yet shown raise the alert by themselves. Once they are shown, it takes both the
    // active flag and something unclaimed.
    return !data.IsRewardsShown || (data.IsTreeAlertActive && data.HasUnclaimedRewards);
}

void TwistedTreeUI::CreateStateUI() {
    if (_commonBubble || _healBubble) return;
    const GameUISettings& settings = _services->Settings;
    CommonBubbleInfoViewModel* bubble;
    if (_state == TreeState::CanHealArea) {
        _healBubble = _services->Factory.Create<HealBubbleInfoViewModel>(settings.HealBubbleInfoTemplate, UIParent());
        bubble = _healBubble.Get();
    } else {
        _commonBubble =
            _services->Factory.Create<CommonBubbleInfoViewModel>(settings.CommonBubbleInfoTemplate, UIParent());
        bubble = _commonBubble.Get();
    }
    bubble->BubbleClicked.Add(*this, [this] { OpenPark(); });
    _popups.push_back(bubble->Owner());
}

void TwistedTreeUI::DestroyStateUI() {
    BaseViewUI::DestroyStateUI();
    // Clearing both references lets CreateStateUI build a bubble again.
    _commonBubble = nullptr;
    _healBubble = nullptr;
}

void TwistedTreeUI::FillHealBubble() {
    const EntityChain* chain = _variants->HealingItemChain();
    // With no chain, or no top item in it, the icon is left as it is.
    if (const GameEntityConfig* top = chain ? chain->Top() : nullptr) _healBubble->HealItemIcon = top->IconPath;
    const int have = _services->Wallet.GetCurrencyAmount(Constants::kHealingItemsCurrency);
    // The price is gone once nothing is left to heal, and 0 then stands in for it.
    const int need = _areas->TryGetHealItemsToHealAmount().value_or(0);
    _healBubble->HealItemsCount = have;
    _healBubble->HealItemsToHeal = need;
    _healBubble->TextColor = GetColorState(have, need);
}

void TwistedTreeUI::OnParkOpened() {
    // Opening the park answers a reminder, so the common bubble goes. The heal bubble stays, as
    // its area can still be healed.
    if (_state != TreeState::CanHealArea) DestroyStateUI();
}

// The board doesn't get a tap on a bubble, so the bubbles call this.
void TwistedTreeUI::OpenPark() { _parkHealing->ShowMapTab(); }

}  // namespace game
