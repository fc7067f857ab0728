#include "economy/shops/ui/purchases_shop_popup_view_model.h"

#include <utility>

#include "economy/shops/purchases_shop_service.h"
#include "economy/shops/ui/shop_cards.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_provider.h"
#include "offers/products/shop_item_product.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/shop_configs.h"
#include "ui/counters/currency_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_panels_controller.h"
#include "ui/rewards/reward_animation_helper.h"

DEFINE_RECORD(game::PurchasesShopPopupViewModel::CurrenciesPanelButton)
DEFINE_COMPONENT(game::PurchasesShopPopupViewModel)

namespace game {

using namespace engine;

void PurchasesShopPopupViewModel::Construct(Container& container, PurchasesShopService& shop, IConfigManager& configs,
                                            ICommandsProcessor& commands, GameState& state, GameUIViewModel& hud,
                                            RewardAnimationHelper& flights, IEventProvider& events) {
    _container = &container;
    _shop = &shop;
    _configs = &configs;
    _commands = &commands;
    _state = &state;
    _hud = &hud;
    _flights = &flights;
    _events = &events;
}

void PurchasesShopPopupViewModel::Init() {
    _cardsParent->DestroyChildren();
    _shop->UpdateItems();
    for (const PurchasesShopItemData& item : _shop->GetItemsData()) {
        const PurchasesShopItemConfig* pack = _shop->GetItemConfig(item.Id);
        if (!pack) continue;
        auto& card =
            _cardTemplate->CopyAs<PurchasesShopCardViewModel>({.Parent = _cardsParent.Get(), .Injector = _container});
        card.Init(*pack, *_configs);
        card.TakeButtonClicked.Add(*this, [this, pack, &card] { Take(pack, *card.ResourceFlyRoot).Forget(); });
    }
    for (const CurrenciesPanelButton& button : _currencyButtons)
        button.CurrencyViewModel->IsAvailable = _hud->PanelsController().IsButtonInteractable(button.ButtonType);
}

Task<> PurchasesShopPopupViewModel::Take(const PurchasesShopItemConfig* pack, FlightPoint source) {
    if (IsClosing) co_return;
    Ref<PurchasesShopPopupViewModel> self = this;
    ShopItemProduct product(*pack, *_commands, *_state);
    co_await product.AddReward();
    if (!self) co_return;
    IsNotEnoughCurrency = false;
    for (const RewardEntry& reward : CombineResources(pack->ResourceIDs, pack->ResourceValues)) {
        // Items for the board appear there by themselves.
        if (dynamic_cast<const GameEntityConfig*>(_configs->Get(reward.ResourceID))) continue;
        _flights->PlayRewardClaimAnimation(source, std::shared_ptr<RewardObject>(), reward.ResourceID, reward.Amount);
    }
}

void PurchasesShopPopupViewModel::OnBeforeClose() {
    if (std::exchange(IsNotEnoughCurrency, false)) _events->Trigger<PurchaseShopClosedEvent>();
}

}  // namespace game
