/*
 * Runs the shops against the real services, with a small set of test wares added to the shipped
 * configs. Stock tests explore entities or change the level, restock the stall and read the
 * resulting items. Purchase tests open a window, press its buttons and compare the wallet or the
 * saved state afterwards. Since stock is only renewed by a refresh, a change in the world shows up
 * in it after the next one.
 */
#include "board/chains/entity_chain_service.h"
#include "economy/economy_fixture.h"
#include "economy/shops/i_shop_windows.h"
#include "economy/shops/lottery_shop_service.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/shop_stock_generator.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "economy/shops/ui/shop_cards.h"
#include "framework/events/catalogue/offer_events.h"
#include "offers/products/extra_worker_product.h"
#include "save/config/world/chain_configs.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace shops_test {

// The fixture for the shop tests. It adds its own wares, whose IDs in the stall begin with "t_",
// and offers short ways to restock, to read a chain and to mark an entity as explored.
class Shops : public EconomyTest {
protected:
    std::string_view MoreConfigs() const override {
        // ItemsLevels and ItemsAmounts belong together by position: one ware of level 2, then two
        // of level 1, then none of level 3. So t_none never shows, and t_surplus has no place
        // behind t_a and t_b.
        return R"([
{"$type": "ResourcesShopTabConfig", "Id": "test", "LevelId": "MainLevel", "ItemsLevels": [2, 1, 3], "ItemsAmounts": [1, 2, 0]},
{"$type": "ResourcesShopItemConfig", "Id": "t_late", "Tab": "test", "ItemLevel": 1, "MinPlayerLevel": 2},
{"$type": "ResourcesShopItemConfig", "Id": "t_a", "Tab": "test", "ItemLevel": 1, "ResourceID": "Wands", "ResourceAmount": 1},
{"$type": "ResourcesShopItemConfig", "Id": "t_b", "Tab": "test", "ItemLevel": 1, "ResourceID": "Wands"},
{"$type": "ResourcesShopItemConfig", "Id": "t_surplus", "Tab": "test", "ItemLevel": 1},
{"$type": "ResourcesShopItemConfig", "Id": "t_c", "Tab": "test", "ItemLevel": 2, "ResourceID": "Wands"},
{"$type": "ResourcesShopItemConfig", "Id": "t_none", "Tab": "test", "ItemLevel": 3},
{"$type": "ResourcesShopItemGeneratedConfig", "Id": "t_gated", "Tab": "test", "IsGenerated": true, "Order": 9,
 "ResourceID": "Wands", "UnexploredEntityId": "berry_7"},
{"$type": "ResourcesShopItemGeneratedConfig", "Id": "t_beyond", "Tab": "test", "IsGenerated": true, "Method": "HouseChain",
 "IndexInChain": 40},
{"$type": "ResourcesShopItemGeneratedConfig", "Id": "t_part", "Tab": "test", "IsGenerated": true, "Method": "HouseChain",
 "IndexInChain": 1, "UnexploredIndexInChain": -1, "ResourceAmount": 3, "GetPriceFromEntity": true},
{"$type": "ResourcesShopItemGeneratedConfig", "Id": "t_chest", "Tab": "test", "IsGenerated": true,
 "Method": "CollectionChain", "IndexInChain": 1, "Order": 5},
{"$type": "LotteryShopConfig", "Id": "tickets", "PurchaseCurrency": "Soft", "RewardPrice": 10, "RewardItem": "Wands", "RewardAmount": 1},
{"$type": "PurchasesShopItemConfig", "Id": "pack_test", "ResourceIDs": ["Hard", "berry_1"], "ResourceValues": [1, 2]}])";
    }

    ResourcesShopService& Stall() { return Get<ResourcesShopService>(); }
    // Restocks at once, whatever the clock says, and returns the test wares in stall order. A ware
    // that was generated for an entity appears under the entity's ID, others under their own.
    // Shipped wares are left out, so changes to them do not disturb the comparison.
    std::string Stock() {
        Stall().RefreshItems(false, true);
        std::vector<std::string> ids;
        for (const auto* item : Stall().GetItemsData()) {
            if (item->Id.starts_with("t_")) ids.push_back(item->EntityId.empty() ? item->Id : item->EntityId);
        }
        return Join(ids, " ");
    }
    const std::vector<std::string>& Chain(const char* id) {
        return Get<EntityChainService>().GetChain(id)->Config->Entities;
    }
    void Explore(const std::string& id) { Get<EntityChainService>().AddExploredEntity(id); }
};

TEST_F(Shops, TheStockFollowsLevelAndHouses) {
    // At level 1, t_late is still barred by its MinPlayerLevel. No house is explored yet, so
    // t_part yields nothing.
    EXPECT_EQ(Stock(), "t_c t_a t_b t_gated");
    Progress().Level = 2;
    Explore("berry_7");
    // Now t_late takes the first of the two places of level 1 and pushes out t_b. Exploring
    // berry_7 removes t_gated, which is offered only while that entity is unexplored.
    EXPECT_EQ(Stock(), "t_c t_late t_a");

    // A limit of 0 keeps the chests of t_chest out, so the exact comparison sees only what t_part
    // yields.
    Get<ShopStockGenerator>().CollectionChainsLimit = 0;
    for (const char* house : {"BakeryChain", "DairyChain", "WeaverChain"}) Explore(Chain(house).front());
    // IndexInChain counts from 1, so t_part offers the front of a house chain.
    EXPECT_EQ(Stock(), "t_c t_late t_a " + Chain("DairyChain").front() + " " + Chain("WeaverChain").front());
    // Index 40 lies past the end of the house chains. Such a ware is logged and left out, and the
    // others still appear.
    EXPECT_TRUE(Game.HasLogged("The shop leaves out t_beyond"));

    Get<ShopStockGenerator>().CollectionChainsLimit = 1;
    // UnexploredIndexInChain -1 means the last entity of the chain: once it is explored, the
    // dairy's piece is no longer offered.
    Explore(Chain("DairyChain").back());
    std::string stock = Stock();
    EXPECT_TRUE(stock.starts_with("t_c t_late t_a " + Chain("WeaverChain").front() + " ")) << stock;
    EXPECT_NE(stock.find("reed"), std::string::npos) << stock;
}

TEST_F(Shops, NobodyPaysForPiecesOfWhoIsAwake) {
    Explore(Chain("BakeryChain").front());
    Stall().RefreshItems(false, true);
    // Looks the item up anew on each call, because a restock may replace or remove it. Returns
    // null if it is not in stock.
    auto piece = [this] {
        auto stock = Stall().GetItemsData();
        auto found = std::ranges::find(stock, "shop_character_part", &ResourcesShopItemData::Id);
        return found == stock.end() ? nullptr : *found;
    };
    ASSERT_TRUE(piece());
    EXPECT_FALSE(Stall().IsSoldOut(*piece()));
    Explore("char_bruno");
    // The piece stays in the current stock but can no longer be bought.
    EXPECT_TRUE(Stall().IsSoldOut(*piece()));
    Get<IShopWindows>().ShowCoinShop(ShopOpening::Direct);
    EXPECT_FALSE(piece()) << "who comes for the first time finds new wares";
}

TEST_F(Shops, AnOverrideComesBeforeTheEntitysPrice) {
    // The item is built by hand and need not be in stock: the override is found by the ware's ID,
    // the usual price by the entity's.
    ResourcesShopItemData item{"t_part", 0, "tool_axe"};
    EXPECT_EQ(Lines({Stall().GetItemPrice(item)}), "Soft:180");
    Stall().OverrideItemPrice("t_part", "Hard", 2);
    EXPECT_EQ(Lines({Stall().GetItemPrice(item)}), "Hard:2");
    Stall().ClearPriceOverride("t_part");
    EXPECT_EQ(Lines({Stall().GetItemPrice(item)}), "Soft:180");
}

TEST_F(Shops, AClockThatWasFarAheadHoldsTheStockForADay) {
    const TimeSpan far = TimeSpan::FromDays(60);
    Game.Clock.Move(far);
    Stall().RefreshItems(false, true);
    // The last restock now lies 60 days in the future. Waiting for the clock to catch up would
    // block the stall for two months, so a day and the usual refresh time must be enough.
    Game.Clock.Move(-far);
    EXPECT_FALSE(Stall().RefreshItems(true, false));
    Game.Clock.Move(TimeSpan::FromDays(1) + Stall().RefreshTime());
    EXPECT_TRUE(Stall().RefreshItems(true, false));
}

TEST_F(Shops, NothingIsBoughtOnceTheStallCloses) {
    Game.Frames(2);
    Get<IWallet>().SetCurrency("Hard", 30);
    Get<IShopWindows>().ShowCoinShop(ShopOpening::Direct);
    auto& window = Get<IUiManager>().InstanceOf<ResourcesShopPopupViewModel>();
    Stall().RefreshItems(false, true);
    // The card is fetched after the restock, so that it belongs to the wares now on show.
    Ref<ResourcesShopCardViewModel> card = window.GetItem("shop_purse_1");
    card->BuyButtonClick();
    window.Close();
    card->BuyButtonClick();
    // The purse costs 10, so 30 - 10 = 20 means that only the click before closing has paid.
    EXPECT_EQ(Held("Hard"), 20);
}

TEST_F(Shops, ADoubleTapBuysOnceAndALaterTapAgain) {
    Game.Frames(2);
    Get<IWallet>().SetCurrency("Hard", 30);
    Get<IShopWindows>().ShowCoinShop(ShopOpening::Direct);
    Game.Wait(1);
    for (int left : {20, 10}) {
        // No frame runs between the two taps, so they count as one purchase. After half a second
        // the button takes a tap again: 30, 20, 10.
        for (int tap = 0; tap < 2; ++tap) Player.Tap(Player.Find("shop_purse_1/OnSale/Pay"));
        EXPECT_EQ(Held("Hard"), left);
        Game.Wait(0.5f);
    }
}

TEST_F(Shops, APacksItemsLandAndOnlyEmptyHandsAreAnnounced) {
    int closings = 0;
    DisposableCollection heard;
    Get<IEventRouter>().Get<PurchaseShopClosedEvent>().Subscribe([&] { ++closings; }).AddTo(heard);
    // A saved item whose pack no longer has a config must not disturb the shop.
    Get<ShopDataProvider>().Data->PurchasesShopData->Items.emplace_back().Id = "pack_of_last_year";
    for (bool takes : {false, true}) {
        Get<IShopWindows>().ShowGemShop(true);
        Game.Wait(1.2f);
        if (takes) Player.Tap(Player.Find("pack_test/Take"));
        Player.Tap(Player.Find("GemJar/Panel/Close"));
        Game.Wait(2);
        // The first round closes without a purchase and raises the count to 1. The second one
        // takes the pack, so the count must stay there.
        EXPECT_EQ(closings, 1);
    }
    // The pack gives two resources, yet only one reward is left lying as a spawned one.
    EXPECT_EQ(State().SpawnedRewards.size(), 1u);
}

TEST_F(Shops, WhatIsLackingLeadsToItsShop) {
    const std::pair<const char*, std::string> shops[] = {
        {"Soft", "Stall"}, {"Hard", "GemJar"}, {"MainEnergy", "EnergyShop"}};
    for (const auto& [currency, window] : shops) {
        Get<IToasts>().ShowNotEnoughResourcesBubble(currency, true);
        Game.Wait(0.6f);
        // For a currency with a shop, the window opens in place of the message. It is closed
        // before the next currency is tried.
        EXPECT_FALSE(Player.Reads("Not enough"));
        Player.Tap(Player.Find(window + "/Panel/Close"));
        Game.Wait(0.6f);
    }
    // A tool has no shop window of its own, so the message appears and tells where to get it.
    Get<IToasts>().ShowNotEnoughResourcesBubble("tool_hammer", true);
    Game.Wait(0.6f);
    EXPECT_TRUE(Player.Reads("Ships and the market"));
}

TEST_F(Shops, TheExtraWorkerJoinsAtHome) {
    size_t before = State().Workers().size();
    ExtraWorkerProduct product("worker", Get<WorkerService>(), Get<MapLevelService>());
    ASSERT_TRUE(product.CanAdd());
    // Nothing waits for the task, and the worker is counted straight away, so he must join before
    // any frame passes.
    product.AddReward().Forget();
    EXPECT_EQ(State().Workers().size(), before + 1);
}

TEST_F(Shops, TicketsAreGivenOnlyForTheirPrice) {
    Get<IWallet>().SetCurrency("Soft", 15);
    Get<IWallet>().SetCurrency("Wands", 0);
    // 15 pays for one ticket at 10. The remaining 5 do not cover a second, which must log an error
    // and change neither balance.
    Get<LotteryShopService>().ProcessPurchase("tickets");
    EXPECT_EQ(TakeErrors(), "");
    Get<LotteryShopService>().ProcessPurchase("tickets");
    Game.Frames(1);
    EXPECT_NE(TakeErrors(), "");
    EXPECT_EQ(Held("Soft"), 5);
    EXPECT_EQ(Held("Wands"), 1);
}

}  // namespace shops_test
