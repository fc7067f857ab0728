#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/shops/i_resources_shop_presence.h"
#include "features/progression/i_battle_pass_service.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/levels/map_level_service.h"
#include "map/travel/island_map_indication.h"
#include "map/travel/map_indication_service.h"
#include "map/travel/ui/change_map_level_popup_view_model.h"
#include "map/travel/ui/expeditions_item_view_model.h"
#include "map/travel/ui/level_change_service.h"
#include "map/travel/zoo_map_indication.h"
#include "save/config/config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/aviary_track_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "save/sections/shop_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/time/i_time_service.h"
#include "support/game_fixture.h"
#include "support/no_events.h"
#include "support/shipped_config.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;

struct OpenShop final : IResourcesShopPresence {
    bool IsActiveForMap(const std::string&) const override { return true; }
};

struct RunningIsland final : NoLiveOpsIslands {
    // Null means that no island is running.
    const LiveOpsIslandConfig* Running = nullptr;
    std::string LastChanceOf;
    const LiveOpsIslandConfig* GetActiveConfig() const override { return Running; }
    bool IsInLastChance(const std::string& levelId) const override { return levelId == LastChanceOf; }
};

struct OnePass final : NoBattlePasses, IBattlePassProcessor {
    bool HasRewards = false;
    IBattlePassProcessor* TryGetBattlePass(std::string_view id) const override {
        // Other ids get null, as "offer" from the config below does. The method is const but must
        // hand out a mutable processor, hence the cast.
        return id == "pass" ? const_cast<OnePass*>(this) : nullptr;
    }
    engine::Task<> RedeemNextReward(std::string) override { return engine::DoneTask(); }
    bool HasUncollectedRewards() const override { return HasRewards; }
    void UnlockPaidRewards() override {}
    bool HasRuntimeData() const override { return true; }
    // There is no live op to return a reference to, so a caller that asks for one fails the test.
    const BaseLiveOpsProcessor& LiveOp() const override { throw std::logic_error("not asked for"); }
    BattlePassIndication Indication() const override { return {}; }
};

// The shipped game, and beside it the records of a zoo shop and of an event's island.
class OtherMaps : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        // The records refer to each other: the island names its expedition, and the expedition
        // names StableLevel, which test_map declares an island level. Triggers and their
        // parameters pair up by position, so "soon" belongs to the first PlayerLevel and 12 to the
        // second. As "soon" is no number, 12 is the level that the card reports.
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
            {"$type": "ResourcesShopTabConfig", "Id": "test_tab", "LevelId": "ZooLevel"},
            {"$type": "ResourcesShopItemConfig", "Id": "test_paid", "Tab": "test_tab", "PriceValue": 5},
            {"$type": "ResourcesShopItemConfig", "Id": "test_free", "Tab": "test_tab"},
            {"$type": "MapLevelConfig", "Id": "test_map", "LevelId": "StableLevel", "LevelType": "LiveOpsIsland"},
            {"$type": "EnergyShopConfig", "Id": "test_energy", "MapID": "LiveOpsIsland"},
            {"$type": "ExpeditionConfig", "Id": "test_trip", "LevelId": "StableLevel", "CardIconPath": "icons/travel"},
            {"$type": "LiveOpsIslandConfig", "Id": "test_island", "ExpeditionID": "test_trip",
             "BindedActivatables": ["offer", "pass"], "ActivationTriggers": ["StartTime", "PlayerLevel", "PlayerLevel"],
             "ActivationTriggersParams": ["3", "soon", "12"]}])"));
        // The services have already read the shipped config by now, so they must load again to
        // learn of the added records.
        Get<IEnergyShopService>().Initialize();
        Get<MapLevelService>().LoadConfigs();
        Get<MapIndicationService>().LoadConfigs();
    }
    MapLevelDataProvider& Levels() { return Get<MapLevelDataProvider>(); }
    MapIndicationSources Sources() {
        return {Get<IConfigManager>(), Levels(), Get<ShopDataProvider>(), Shop, Get<IEventRouter>()};
    }
    // Negative seconds give a moment in the past.
    DateTime In(int seconds) { return Get<ITimeService>().Current() + TimeSpan::FromSeconds(seconds); }
    // Opening again refreshes the same window, so a card looked up once can be checked after later
    // calls. The half second waited here comes off any timer the window shows.
    ChangeMapLevelPopupViewModel& OpenTravelWindow() {
        auto window = Get<IUiManager>().ShowInstanceAsync<ChangeMapLevelPopupViewModel>().Result();
        window->Init();
        Game.Wait(0.5f);
        return *window;
    }

    OpenShop Shop;
    RunningIsland Islands;
};

TEST_F(OtherMaps, AnOpenLevelCallsWhenUnvisitedOrWithGiftsOrAFreeItem) {
    MapIndicationSources sources = Sources();
    ZooMapIndication zoo(sources, Get<ITimeService>(), Get<AviaryTrackDataProvider>(), Get<GameState>(),
                         Get<IWallet>());
    zoo.LoadConfigs();
    // Replaces the whole stock, then announces it. The paid item is always left in stock, which
    // shows that it gives no reason to call.
    auto stock = [&](int freeItems) {
        auto& shop = Get<ShopDataProvider>().Data.GetOrCreate().ResourcesShopData.emplace();
        shop.Items = {{"test_paid", 1, ""}, {"test_free", freeItems, ""}};
        Shop.ItemsUpdated();
    };
    stock(1);
    Levels().Data->Level = 8;
    // A free item is in stock, but level 8 is one short of what the zoo needs.
    EXPECT_FALSE(zoo.HasIndication());
    Levels().Data->Level = 9;
    stock(0);
    // No free item now, so the call comes from the zoo being open and not yet visited. Creating
    // its level data below counts as the visit.
    EXPECT_TRUE(zoo.HasIndication());
    Levels().TryCreateLevelData("ZooLevel");
    EXPECT_FALSE(zoo.HasIndication());
    stock(1);
    EXPECT_TRUE(zoo.HasIndication());
    // The free item goes first, so that the waiting reward is the one reason left.
    stock(0);
    Levels().AddRewardObjectToCreate("ZooLevel", RewardObject());
    EXPECT_TRUE(zoo.HasIndication());
    EXPECT_FALSE(Get<MapIndicationService>().HasIndication("Nowhere"));
}

TEST_F(OtherMaps, TheZooCallsAtTheMomentAnAviaryFinishesEachTime) {
    MapIndicationSources sources = Sources();
    ZooMapIndication zoo(sources, Get<ITimeService>(), Get<AviaryTrackDataProvider>(), Get<GameState>(),
                         Get<IWallet>());
    zoo.LoadConfigs();
    int updates = 0;
    zoo.IndicationUpdated.Add(zoo, [&updates] { ++updates; });
    for (int round = 1; round <= 2; ++round) {
        // The aviary that finishes first is listed second, so the order of the list must not
        // matter. After 1.5 seconds nothing is due; after 2.5 the one set to 2 is, while the other
        // has minutes left.
        Get<AviaryTrackDataProvider>().Data.GetOrCreate().TrackingInfo = {{1, In(600)}, {2, In(2)}};
        EXPECT_FALSE(zoo.HasIndication());
        Game.Wait(1.5f);
        // The second round expects one more update, so a finish already reported must not silence
        // the next.
        EXPECT_EQ(updates, round - 1);
        Game.Wait(1);
        EXPECT_EQ(updates, round);
        EXPECT_TRUE(zoo.HasIndication());
    }
    zoo.Dispose();
}

TEST_F(OtherMaps, TheShipCallsOnlyToWhereThePlayerIsNot) {
    auto& ship = Get<MapIndicationService>();
    Levels().Data->Level = 9;
    Levels().TryCreateLevelData("ZooLevel");
    // The zoo has been visited and an aviary finished a second ago, so that is its reason to call.
    // Moving the player there changes nothing else, yet the ship falls silent.
    Get<AviaryTrackDataProvider>().Data.GetOrCreate().TrackingInfo = {{1, In(-1)}};
    EXPECT_TRUE(ship.HasIndication());
    Levels().SetLevel("ZooLevel");
    EXPECT_FALSE(ship.HasIndication());
}

TEST_F(OtherMaps, AnIslandCallsOnlyWhileItRunsAndItsPassHasRewards) {
    MapIndicationSources sources = Sources();
    OnePass pass;
    StableMapIndication stable(sources, pass, Islands);
    ArchivesMapIndications archives(sources, pass, Islands);
    pass.HasRewards = true;
    // Rewards alone are not enough while no island runs.
    EXPECT_FALSE(stable.HasIndication());
    Islands.Running = Get<IConfigManager>().Get<LiveOpsIslandConfig>("test_island");
    EXPECT_TRUE(stable.HasIndication());
    // The running island's expedition leads to StableLevel, so the archives stay quiet although
    // they share the same pass and islands.
    EXPECT_FALSE(archives.HasIndication());
    pass.HasRewards = false;
    EXPECT_FALSE(stable.HasIndication());
}

TEST_F(OtherMaps, TheExpeditionsCardFollowsTheLevelAndTheIslandsRecord) {
    Levels().Data->Level = 11;
    auto& window = OpenTravelWindow();
    auto& card = *window.Owner().GetBelow<ExpeditionsItemViewModel>();
    EXPECT_EQ(window.Items.size(), 2u);
    EXPECT_TRUE(Player.Reads("From level 12"));

    Levels().Data->Level = 12;
    OpenTravelWindow();
    EXPECT_EQ(*card.State, ItemState::Locked);
    // The level now suffices, but the save has no record of the island, so the card stays locked
    // with another text.
    EXPECT_TRUE(Player.Reads("Coming soon"));

    auto island = std::make_shared<IslandData>();
    island->ID = "test_island";
    island->ExpirationTime = In(3);
    Get<LiveOpsDataProvider>().Data.GetOrCreate().LiveOpsesData.push_back(island);
    // Init alone makes the open window read the new record.
    window.Init();
    EXPECT_EQ(*card.State, ItemState::Soon);
    EXPECT_EQ(*card.Icon, "icons/travel");

    island->Status = LiveOpsStatus::Active;
    OpenTravelWindow();
    EXPECT_EQ(*card.State, ItemState::Active);
    // Three seconds to the end, less the half second spent in OpenTravelWindow.
    EXPECT_NEAR(card.Timer->TotalSeconds(), 2.5, 0.1);
    Game.Wait(3);
    // By now the end is half a second past, and the timer rests at zero instead of going negative.
    EXPECT_EQ(*card.Timer, TimeSpan());
}

TEST_F(OtherMaps, LeavingAnIslandAsksOnlyInItsOwnLastChance) {
    LevelChangeService guard(Get<MapLevelService>(), Islands, Get<UIService>());
    int travels = 0;
    auto leave = [&] {
        guard.HandleLevelChange(OpenTravelWindow(), [&travels] { ++travels; });
        Game.Wait(1);
    };
    Get<PlayerDataProvider>().Data->MapLevelId = "StableLevel";
    // Another island's last chance must not hold the player back, so this trip goes ahead unasked.
    Islands.LastChanceOf = "ArchivesLevel";
    leave();
    EXPECT_EQ(travels, 1);

    Islands.LastChanceOf = "StableLevel";
    leave();
    EXPECT_TRUE(Player.Reads("If you sail away"));
    Player.Tap(Player.Find("Confirm"));
    Game.Wait(0.6f);
    // Confirm means staying: the count remains 1 and the travel window closes. Cancel, tapped
    // below, dismisses the warning and travels, which makes it 2.
    EXPECT_EQ(travels, 1);
    EXPECT_FALSE(Player.Sees("MapLevels"));

    leave();
    Player.Tap(Player.Find("Cancel"));
    EXPECT_EQ(travels, 2);
}

}  // namespace
}  // namespace game
