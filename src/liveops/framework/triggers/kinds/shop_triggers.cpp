/*
 * Ties triggers to energy, shop and purchase events. The energy trigger listens to the wallet
 * directly and filters by currency, while the others subscribe through ProcessOn. The offer and
 * payer triggers read saved data, so a purchase made earlier counts as well.
 */
#include "liveops/framework/triggers/kinds/shop_triggers.h"

#include <algorithm>

#include "economy/energy/i_energy_service.h"
#include "engine/strings/strings.h"
#include "framework/disposables/action_disposable.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/production_events.h"
#include "save/sections/offers_data.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

// The wallet's callback carries the id of the currency that changed, so a change of coins, say,
// doesn't start a check.
void EnergyTrigger::Init() {
    ListenerId listener = _wallet.OnCurrencyChanged.Add([this](const std::string& currencyId) {
        if (currencyId == _energy.EnergyId()) ProcessTriggers();
    });
    // The listener captures this, so it has to be removed before the trigger is gone. The removing
    // action captures the wallet and the listener id instead, so it needs no member of the trigger
    // when it runs.
    _subscriptions.Add(std::make_shared<ActionDisposable>(
        [&wallet = _wallet, listener] { wallet.OnCurrencyChanged.Remove(listener); }));
}

bool EnergyTrigger::Holds() const { return _wallet.GetCurrencyAmount(_energy.EnergyId()) <= _threshold; }

void CloseEnergyShopTrigger::Init() { ProcessOn<EnergyShopClosedEvent>(); }

void ClosePurchaseShopTrigger::Init() { ProcessOn<PurchaseShopClosedEvent>(); }

void TimeOutEnergyGenCollectedTrigger::Init() { ProcessOn<TimeOutEnergyGenCollected>(); }

WasPurchasedTrigger::WasPurchasedTrigger(const TriggerSetup& setup, OffersDataProvider& offers)
    : BaseTrigger(setup), _offers(offers), _offerIds(Split(setup.Parameter, ',')) {}

void WasPurchasedTrigger::Init() { ProcessOn<OfferCompleteEvent>(); }

// One match is enough: "a,b" holds if only b was purchased. If either list is empty, the search
// returns the end and the trigger doesn't hold.
bool WasPurchasedTrigger::Holds() const {
    return std::ranges::find_first_of(_offerIds, _offers.Data->PurchasedOffers) != _offerIds.end();
}

// " True " counts as true. Any other text, even a misspelt one, selects the players who aren't
// payers.
IsPayerTrigger::IsPayerTrigger(const TriggerSetup& setup, PlayerDataProvider& player)
    : BaseTrigger(setup), _player(player), _wantsPayer(Lowered(Trimmed(setup.Parameter)) == "true") {}

void IsPayerTrigger::Init() { ProcessOn<SuccessfulInAppPurchaseEvent>(); }

bool IsPayerTrigger::Holds() const { return _player.Data->IsPayer == _wantsPayer; }

}  // namespace game
