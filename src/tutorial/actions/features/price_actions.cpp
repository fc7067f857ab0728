// Changes prices for a lesson. The new price holds until the matching clear action, or until the game is closed.
#include "economy/currencies/i_completion_price_overrider.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "economy/shops/ui/shop_cards.h"
#include "features/buildings/characters/i_ingredients_price_overrider.h"
#include "tutorial/actions/define_action.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// The price for finishing any timer at once.
struct OverrideCompletionPriceAction : TutorialAction {
    int price = 0;

    void OnStart() override {
        Get<ICompletionPriceOverrider>().OverridePrice(price);
        Finish();
    }
    ACTION(OverrideCompletionPriceAction, "Misc/Override completion price", price)
};

// Clears the completion price alone; ingredients and the wares of the stall have overrides and
// clear steps of their own.
struct ClearCompletionPriceAction : TutorialAction {
    void OnStart() override {
        Get<ICompletionPriceOverrider>().ClearPriceOverride();
        Finish();
    }
    ACTION(ClearCompletionPriceAction, "Misc/Clear completion price")
};

// The price for the missing ingredients of any neighbour's order.
struct OverrideIngredientsPriceAction : TutorialAction {
    std::string currency;
    int amount = 0;

    void OnStart() override {
        // This override names its currency too, so a lesson can change what the player pays with
        // as well as how much.
        Get<IIngredientsPriceOverrider>().OverridePrice(currency, amount);
        Finish();
    }
    ACTION(OverrideIngredientsPriceAction, "Misc/Override ingredients price", currency, amount)
};

struct ClearIngredientsPriceAction : TutorialAction {
    void OnStart() override {
        Get<IIngredientsPriceOverrider>().ClearPriceOverride();
        Finish();
    }
    ACTION(ClearIngredientsPriceAction, "Misc/Clear ingredients price")
};

// ---- the stall. Only the selected tab has cards; if the ware's card isn't there, the step never ends

struct ShopItemAction : TutorialAction {
    std::string shopID, itemId;
    SHARED_FIELDS(shopID, itemId)

    ResourcesShopCardViewModel* NeedCard() const {
        // The shopID picks the popup instance and itemId the card in it. This is looked up once,
        // in OnStart, so the ware's tab must be selected before the step starts; selecting it
        // later doesn't help.
        auto* card = Get<IUiManager>().InstanceOf<ResourcesShopPopupViewModel>(shopID).GetItem(itemId);
        if (!card) LogError("Can't find item view with index " + itemId, Place);
        return card;
    }
};

struct OverrideShopItemPriceAction : ShopItemAction {
    std::string priceID;
    int priceValue = 0;

    void OnStart() override {
        ResourcesShopCardViewModel* card = NeedCard();
        // Leaves before the service is touched, so no override is set when there is no card to
        // show it.
        if (!card) return;
        Get<ResourcesShopService>().OverrideItemPrice(itemId, priceID, priceValue);
        // The card holds its own number, so it is set along with the price in the service;
        // otherwise an open window could go on showing the old one.
        card->CurrencyValue = priceValue;
        Finish();
    }
    ACTION(OverrideShopItemPriceAction, "Misc/Override item price", priceID, priceValue)
};

struct ClearOverrideShopItemPriceAction : ShopItemAction {
    void OnStart() override {
        ResourcesShopCardViewModel* card = NeedCard();
        if (!card) return;
        auto& shop = Get<ResourcesShopService>();
        // The override has to go before the price is read for the card. With a usual price of 50
        // and an override of 5, the card then gets 50 back.
        shop.ClearPriceOverride(itemId);
        card->CurrencyValue = shop.GetItemPrice(card->Data()).Amount;
        Finish();
    }
    ACTION(ClearOverrideShopItemPriceAction, "Misc/Clear override item price")
};

struct RefreshResourcesShopItemsAction : TutorialAction {
    void OnStart() override {
        // Works on the service alone, so unlike the two steps above it needs no card in an open
        // tab.
        Get<ResourcesShopService>().RefreshItems(false, true);
        Finish();
    }
    ACTION(RefreshResourcesShopItemsAction, "Refresh resources shop items")
};

struct CheckShopTabSelectedAction : TutorialAction {
    std::string shopID;
    int index = 0;

    void OnStart() override {
        const auto& tabs = Get<IUiManager>().InstanceOf<ResourcesShopPopupViewModel>(shopID).TabItems();
        // With 3 tabs, 0 to 2 are valid; -1 and 3 are logged, and the step then neither finishes
        // nor fails. std::ssize is signed, which keeps the comparison with an int free of unsigned
        // conversion.
        if (index < 0 || index >= std::ssize(tabs))
            return LogError(Format("Shop only has {0} tabs. But requested {1}", tabs.size(), index), Place);
        // An empty entry in the list counts as not selected and fails the step.
        FinishOrFail(tabs[index] && *tabs[index]->IsSelected);
    }
    DECIDING_ACTION(CheckShopTabSelectedAction, "UI/Check shop tab selected", shopID, index)
};

}  // namespace game::tutorial
