#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/merging/i_merge_service.h"
#include "engine/strings/format.h"
#include "features/buildings/i_decorating_service.h"
#include "features/progression/items_book/event_item_book_services.h"
#include "features/progression/items_book/item_book_service.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/islands/live_ops_island_activate_handler.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/quests_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game_fixture.h"
#include "support/second_level.h"

namespace game {
namespace {

using namespace engine;

constexpr char kMeadow[] = "StableLevel";

// The shipped Cloud Pasture, in the middle of its week.
class IslandsTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 12;
        Get<ILiveOpsesService>().Activate("island_cloud");
        ASSERT_TRUE(Island());
    }

    LiveOpsIslandProcessor* Island() { return Get<LiveOpsIslandsService>().GetActiveProcessor(); }
    ExpeditionData& Record() { return *Get<ExpeditionsDataProvider>().Data->Find("expedition_cloud"); }
    auto Count(std::string_view id) { return std::ranges::count(Get<GameState>().Entities, id, &GameEntity::Id); }
    void Explore(const std::string& id) { Get<EntityChainService>().AddExploredEntity(id); }

    // Puts this many in a row and drags the last one to the others.
    void Merge(std::string_view id, int amount) {
        ClearBoard(Game);
        for (int i = 0; i < amount - 1; ++i) PutEntity(Game, {1, i}, id);
        PutEntity(Game, {3, 0}, id);
        Game.Wait(0.5f);
        Player.DragCell({3, 0}, {1, 1});
        Game.Wait(2);
    }
};

TEST_F(IslandsTest, AMergeThatHasBroughtTreasureIsNotUndoneEvenAfterTheWeek) {
    SwitchLevel(Game, kMeadow);
    LiveOpsIslandProcessor& island = *Island();
    for (LiveOpsStatus status : {LiveOpsStatus::Active, LiveOpsStatus::Rewards}) {
        island.Data().Status = status;
        Merge("feather_1", 3);
        EXPECT_FALSE(Get<IMergeService>().CanCancelMerge()) << ToText(status);
    }
}

TEST_F(IslandsTest, TheMergeThatCompletesTheTreasureIsNotUndone) {
    SwitchLevel(Game, kMeadow);
    Merge("rainbow_4", 3);
    EXPECT_TRUE(Get<IMergeService>().CanCancelMerge());
    Merge("rainbow_5", 3);
    EXPECT_FALSE(Get<IMergeService>().CanCancelMerge());
}

TEST_F(IslandsTest, ANewRunForgetsTheIslandAndNothingOfHome) {
    SwitchLevel(Game, kMeadow);
    for (auto [id, amount] : {std::pair{"rope_3", 4}, {"LiveOpsIslandEnergy", 7}, {"Soft", 50}, {"UniversalKeys", 2}})
        SetCurrency(Game, id, amount);
    SwitchLevel(Game, "MainLevel");
    ProgressQuestData& quests = Get<QuestsDataProvider>().Data.GetOrCreate().ProgressData;
    quests.FinishedQuestIDs = {"q_cloud_merge", "q_01_merge", "q_reef_merge", "q_cloud_crane"};
    quests.ActiveQuests = {std::make_shared<QuestData>(QuestData{.ID = "q_cloud_goal"}),
                           std::make_shared<QuestData>(QuestData{.ID = "q_02_five"})};
    ASSERT_TRUE(Get<IGameStateLoader>().GetLevelData(kMeadow));

    Get<LiveOpsIslandActivateHandler>().Process(Island()->ExpeditionConfig());
    EXPECT_FALSE(Get<IGameStateLoader>().GetLevelData(kMeadow));
    EXPECT_TRUE(Get<IGameStateLoader>().GetLevelData("MainLevel"));
    EXPECT_EQ(Held("rope_3"), 0);
    EXPECT_EQ(Held("LiveOpsIslandEnergy"), 60);
    EXPECT_EQ(Held("Soft"), 50);
    EXPECT_EQ(Held("UniversalKeys"), 2);
    EXPECT_EQ(quests.FinishedQuestIDs, (std::vector<std::string>{"q_01_merge", "q_reef_merge"}));
    ASSERT_EQ(quests.ActiveQuests.size(), 1u);
    EXPECT_EQ(quests.ActiveQuests[0]->ID, "q_02_five");
}

TEST_F(IslandsTest, MergesOfWhatGrowsThereBringTheTreasureUntilItIsWhole) {
    SwitchLevel(Game, kMeadow);
    ItemBookService& book = Get<ItemBookService>();  // opens no window for a find
    book.TryAddExploredEntity("rainbow_1");
    Merge("fluff_1", 3);
    EXPECT_EQ(Count("rainbow_1"), 1);
    Merge("feather_2", 5);
    EXPECT_EQ(Count("rainbow_1"), 2);
    Merge("rope_1", 3);
    EXPECT_EQ(Count("rainbow_1"), 0);
    for (int level = 2; level <= 6; ++level) book.TryAddExploredEntity(Format("rainbow_{0}", level));
    Merge("fluff_1", 3);
    EXPECT_EQ(Count("fluff_2"), 1);
    EXPECT_EQ(Count("rainbow_1"), 0);
}

TEST_F(IslandsTest, TheTreasureIsADecorationTheFirstTimeAndGemsLater) {
    SwitchLevel(Game, kMeadow);
    int gems = Held("Hard");
    Explore("rainbow_6");
    EXPECT_EQ(Held("Hard"), gems + 20);
    EXPECT_TRUE(Get<IDecoratingService>().Owns("decor_rainbow"));
    EXPECT_TRUE(Record().IsCompleted);
    EXPECT_FALSE(Record().UseAlternativeMainReward);
    Explore("rainbow_6");
    EXPECT_EQ(Held("Hard"), gems + 20);
    EXPECT_EQ(Record().ExploredMainEntities, std::vector<std::string>{"rainbow_6"});

    // The next time that the event runs.
    Get<LiveOpsIslandsItemBookService>().ClearLiveOpsChain();
    Get<IEventProvider>().Trigger<LiveOpsActivatedEvent>("island_cloud");
    EXPECT_TRUE(Record().UseAlternativeMainReward);
    Explore("rainbow_6");
    EXPECT_EQ(Held("Hard"), gems + 20 + 20 + 40);
}

TEST_F(IslandsTest, OnlyChainsThatThePlayerHasMetFillTheTrunks) {
    LiveOpsIslandsService& islands = Get<LiveOpsIslandsService>();
    EXPECT_TRUE(islands.GetSecondaryChainPrefixes().empty());
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
    SwitchLevel(Game, kMeadow);
    Get<LiveOpsIslandsItemBookService>().ClearLiveOpsChain();
    EXPECT_TRUE(islands.GetSecondaryChainPrefixes().empty());
    Explore("feather_2");
    EXPECT_EQ(islands.GetSecondaryChainPrefixes(), std::vector<std::string>{"feather"});
}

}  // namespace
}  // namespace game
