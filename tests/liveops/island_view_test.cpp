#include <algorithm>

#include "engine/scene/object.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/book/expeditions_book_info_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_item_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_items_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "liveops/islands/ui/hud/live_ops_island_inventory_view_models.h"
#include "liveops/islands/ui/island_reward_windows.h"
#include "liveops/islands/ui/main_chain/live_ops_island_chain_item_view_model.h"
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_view_model.h"
#include "liveops/islands/ui/totems/area_blocking_resource_source_bubbles.h"
#include "map/i_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game_fixture.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;

// In the week of Cloud Pasture, at the level that opens it.
class IslandViewTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 12;
        Get<GameState>().IsDirty = true;
        Game.Frames(1);
        Game.Restart();
        CloseWindows();
    }

    void CloseWindows() {
        for (; Player.Sees("Close"); Game.Wait(1)) Player.Tap(Player.Find("Close"));
    }
    void Travel(const char* levelId) {
        Get<IMapLoadingQueueService>().Load(levelId).Forget();
        Game.Wait(4);
        CloseWindows();
    }
    void Tap(std::string_view name, float wait = 1) {
        Player.Tap(Player.Find(name));
        Game.Wait(wait);
    }

    template <class T>
    T& Window() {
        return Get<IUiManager>().InstanceOf<T>();
    }
    ExpeditionsData& Records() { return *Get<ExpeditionsDataProvider>().Data; }
};

class CranesBubbleTest : public IslandViewTest {
protected:
    static constexpr Vector2Int kCrane{2, 5};

    void SetUp() override {
        IslandViewTest::SetUp();
        Travel("StableLevel");
        for (Vector2Int cell : {Vector2Int{1, 3}, {1, 4}, {2, 3}}) {
            if (EntityIdAt(Game, cell) != "none") RemoveEntity(Game, cell);
        }
        Get<IMap>().GetEntityOnCell(kCrane)->Get<IHasResourcesCost>().RequiredResources = {{"fluff_2", 2}};
    }
    bool SaysThatAllIsThere() { return Player.Reads("You have all the pieces"); }
};

TEST_F(CranesBubbleTest, ItCallsOnceWhenTheLastPieceIsThereAndCountsBagAndBoard) {
    SetCurrency(Game, "fluff_2", 1);
    auto merge = [this] {
        for (Vector2Int cell : {Vector2Int{2, 1}, {2, 2}, {2, 3}}) {
            if (EntityIdAt(Game, cell) != "none") RemoveEntity(Game, cell);
            PutEntity(Game, cell, "fluff_1");
        }
        Player.DragCell({2, 1}, {2, 2});
        Game.Wait(0.4f);
    };
    EXPECT_FALSE(SaysThatAllIsThere());
    merge();
    EXPECT_TRUE(SaysThatAllIsThere());
    Game.Wait(5);
    CloseWindows();
    SetCurrency(Game, "fluff_2", 2);
    merge();
    EXPECT_FALSE(SaysThatAllIsThere());
}

TEST_F(CranesBubbleTest, AQuickSecondTapOpensOnePanelAndLoadsOnce) {
    for (Vector2Int cell : {Vector2Int{2, 1}, {2, 2}, {2, 3}, {1, 3}}) PutEntity(Game, cell, "fluff_2");
    Game.Wait(5);
    Vector2 crane = Player.AimAt(kCrane, true);
    Player.Tap(crane);
    Player.Tap(crane);
    Game.Wait(1);
    EXPECT_EQ(Player.CountSeen("TotemPanel"), 1);
    Vector2 use = Player.Find("TotemPanel/Tip/Spring/Body/Use");
    Player.Tap(use);
    Player.Tap(use);
    Game.Wait(2);
    EXPECT_FALSE(Player.Sees("TotemPanel"));
    EXPECT_EQ(std::ranges::count(Get<GameState>().Entities, "fluff_2", &GameEntity::Id), 2);
}

TEST_F(IslandViewTest, TheBagListsWhatItHoldsAndShutsWhenItIsEmpty) {
    Travel("StableLevel");
    Tap("BagButton", 0.3f);
    EXPECT_TRUE(Player.Reads("Your bag is empty"));
    EXPECT_FALSE(Player.Sees("Bag/Bubble"));

    SetCurrency(Game, "rope_3", 2);
    EXPECT_TRUE(Player.Sees("BagButton/Amount"));
    Game.Wait(0.5f);
    Tap("BagButton");
    EXPECT_TRUE(Player.Sees("Bag/Bubble"));
    SetCurrency(Game, "rope_3", 0);
    EXPECT_FALSE(Player.Sees("Bag/Bubble"));
}

// ---- the Captain's Log

class CaptainsLogTest : public IslandViewTest {
protected:
    std::string OpenAndListCards() {
        Get<UIService>().ShowWindow<ExpeditionsBookViewModel>([](auto& book) { book.Init(nullptr, {}); });
        Game.Wait(0.3f);
        std::string states;
        for (const auto& card : Cards().Items()) states += "NASPE"[static_cast<int>(card->State)];
        return states;
    }
    ExpeditionsBookItemsViewModel& Cards() {
        return *Window<ExpeditionsBookViewModel>().Owner().GetBelow<ExpeditionsBookItemsViewModel>();
    }
    void SetPlayed(int count) {
        for (ExpeditionData& record : Records().Expeditions) record.WasPlayed = count-- > 0;
    }
};

TEST_F(CaptainsLogTest, ItHasRoomForTwoMoreIslandsAndSixCardsAtLeast) {
    EXPECT_EQ(OpenAndListCards(), "ASEEEE");
    CloseWindows();

    auto& events = Get<LiveOpsDataProvider>().Data->LiveOpsesData;
    auto kept = events;
    std::erase_if(events, [](const auto& event) { return dynamic_cast<const IslandData*>(event.get()); });
    SetPlayed(1);
    EXPECT_EQ(OpenAndListCards(), "PEEEEE");
    CloseWindows();
    SetPlayed(0);
    EXPECT_EQ(OpenAndListCards(), "EEEEEE");
    EXPECT_FALSE(Player.Sees("Page/Words/Travel"));
    Cards().Items().front()->OnClick();
    Game.Wait(0.3f);
    EXPECT_TRUE(Player.Reads("A new expedition starts soon"));
    CloseWindows();
    events = kept;
}

TEST_F(CaptainsLogTest, AMilestoneIsShownOnceEvenWhenTheBookIsShutAtOnce) {
    ExpeditionData& record = *Records().Find("expedition_cloud");
    record.FlagReached = record.IsCompleted = true;
    OpenAndListCards();
    EXPECT_FALSE(Records().FindVisualData("expedition_cloud")->FlagReached);
    Tap("ExpeditionsBook/Panel/Close", 1.5f);
    EXPECT_TRUE(Records().FindVisualData("expedition_cloud")->FlagReached);
    EXPECT_TRUE(Records().FindVisualData("expedition_cloud")->IsCompleted);
    EXPECT_FALSE(Records().FindVisualData("expedition_reef")->IsCompleted);
}

// ---- the island's own windows

TEST_F(IslandViewTest, LookingAtTheGoalCollectsWhatTheFindsHaveEarned) {
    Travel("StableLevel");
    for (Vector2Int cell : {Vector2Int{2, 1}, {2, 2}, {2, 3}}) {
        if (EntityIdAt(Game, cell) != "none") RemoveEntity(Game, cell);
        PutEntity(Game, cell, "fluff_1");
    }
    Player.DragCell({2, 1}, {2, 2});
    Game.Wait(2);
    Tap("ExploredMainChainEntity/Panel/Content/Collect", 2);
    const int coins = Get<IWallet>().GetCurrencyAmount("Soft");
    auto isCollected = [this] {
        Tap("MainChainButton");
        auto items = Window<LiveOpsIslandMainChainViewModel>().Owner().AllBelow<LiveOpsIslandChainItemViewModel>();
        bool isCollected = std::ranges::any_of(items, [](const auto* item) { return item->IsCollected; });
        Tap("LiveOpsIslandMainChain/Panel/Close");
        return isCollected;
    };
    EXPECT_FALSE(isCollected());
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("Soft"), coins + 2);
    EXPECT_TRUE(isCollected());
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("Soft"), coins + 2);
}

TEST_F(IslandViewTest, AFindsWindowShowsItsNeighboursAndHandsOutItsItems) {
    Travel("StableLevel");
    const std::vector<std::string> chain{"rainbow_1", "rainbow_2", "rainbow_3"};
    LiveOpsIslandRewardConfig reward;
    reward.RewardIDs = {"Soft"};
    reward.RewardCounts = {5};
    std::string neighbours;
    for (int index = 0; index < 3; ++index) {
        Get<UIService>().ShowWindow<ExploredMainChainEntityViewModel>(
            [&](ExploredMainChainEntityViewModel& window) { window.Init(chain, index, reward, {}); });
        Game.Wait(1);
        const auto& window = Window<ExploredMainChainEntityViewModel>();
        neighbours += window.HasPrevious ? "<" : "";
        neighbours += std::to_string(window.CurrentIndex);
        neighbours += window.HasNext ? "> " : "";
        Tap("ExploredMainChainEntity/Panel/Content/Collect", 2);
    }
    EXPECT_EQ(neighbours, "1> <2> <3");
}

}  // namespace
}  // namespace game
