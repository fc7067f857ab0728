/*
 * Fills the window for one offer and handles its two ways of paying. Construct must run before
 * SetData, which looks up the item through _configs, and SetData before a click, which needs
 * _take. A buy click checks the wallet and then calls _take, while an ad click leaves that call to
 * the callback given to the ad button. Closing the window clears the selection in the game state.
 */
#include "offers/board/ui/entity_offer_view_model.h"

#include "economy/shops/i_shop_windows.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "ui/buttons/ad_button.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::EntityOfferViewModel)

namespace game {

using namespace engine;

void EntityOfferViewModel::Construct(IConfigManager& configs, IWallet& wallet, IEventProvider& events, GameState& state,
                                     IShopWindows& shops) {
    _configs = &configs;
    _wallet = &wallet;
    _events = &events;
    _state = &state;
    _shops = &shops;
}

// An entity id without a config gives an empty icon and name. The price id "Ad" selects the ad
// button, and then priceValue is not used.
void EntityOfferViewModel::SetData(const std::string& entityId, std::string priceId, int priceValue,
                                   std::function<void()> take) {
    _priceId = std::move(priceId);
    _take = std::move(take);
    const auto* item = _configs->Get<GameEntityConfig>(entityId);
    OfferIcon = item ? item->IconPath : "";
    OfferName = item ? item->Name : "";
    IsForAd = _priceId == "Ad";
    if (IsForAd) {
        _adButton->UpdateAdState();
    } else {
        CurrencyIcon = IconPathOf(*_configs, _priceId);
        CurrencyCount = priceValue;
    }
    // The bound fields are plain members, so a change reaches the view only through this call.
    OnPropertyChanged("OfferIcon", "OfferName", "CurrencyIcon", "CurrencyCount", "IsForAd");
}

void EntityOfferViewModel::BuyButtonClick() {
    if (IsClosing) return;
    if (IsForAd) return LogError("Trying to Buy offer configured for Ad");
    // The wallet is only asked here and nothing is deducted: the purchase itself belongs to _take.
    // When a shop opens instead, this window stays open and _take is not called.
    bool isShort = !_wallet->HasEnough(_priceId, CurrencyCount);
    if (isShort && _priceId == Constants::kHardCurrencyId) {
        _events->Trigger<NotEnoughResourcesEvent>(_priceId);
        return _shops->ShowGemShop(true);
    }
    if (isShort && _priceId == Constants::kSoftCurrencyId) return _shops->ShowCoinShop();
    _take();
    Close();
}

void EntityOfferViewModel::AdButtonClick() {
    if (IsClosing) return;
    if (!IsForAd) return LogError("Trying to watch Ad for offer configured for Buy");
    // The callback may run after the window is gone, so it holds a Ref that it can test, and its
    // own copy of _take.
    auto onWatched = [self = Ref(*this), take = _take] {
        if (!self) return;
        take();
        if (self->Owner().IsActive()) self->Close();
    };
    _adButton->ShowAd(onWatched, {}, "entity_offer");
}

// Undoes the selection that FlyingOffersMoveSystem::Open made.
void EntityOfferViewModel::OnWindowClose() { _state->SelectedFlyingOffer = nullptr; }

}  // namespace game
