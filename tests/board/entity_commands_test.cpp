/*
 * Runs the commands that create, destroy, collect and complete entities without any finger input.
 * The tests compare the board, the recorded events, the wallet and the reports before and after a
 * command. Requests for views wait in the state until frames pass, so a test can read ViewsToSpawn
 * and ViewsToRemove right after Run. A command that fails throws out of Run, and what it had done
 * by then can be checked.
 */
#include "board/board_fixture.h"
#include "board/entities/collect_entities_command.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/destroy_commands.h"
#include "board/entities/instant_complete_command.h"
#include "board/entities/set_record_command.h"
#include "map/grid/map_exception.h"
#include "save/sections/records_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/requests/view_requests.h"

namespace game {
namespace {

class EntityCommandsTest : public BoardTest {
protected:
    // The reservations follow the rewards unrolled one by one: berry, berry, flower. The tests
    // below rely on this order and on the three cells in column order.
    static CreateEntitiesCommand TwoBerriesAndAFlower() {
        return {.Rewards = {{"berry_1", 2}, {"flower_1", 1}},
                .ReservePlacements = {{"berry_1", {5, 5}}, {"berry_1", {5, 6}}, {"flower_1", {5, 7}}},
                .Position = Cell{6, 6}};
    }
};

TEST_F(EntityCommandsTest, OnlyTheVeryLastCreatedItemGrowsInPlace) {
    auto batches = Record<EntitiesCreatedEvent>();
    CreateEntitiesCommand command = TwoBerriesAndAFlower();
    command.AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSourceWithCustomLast;
    Run(command);
    EXPECT_EQ(batches->at(0).size(), 3u);
    // Index 1 is the last berry, the end of its reward but not of the whole batch, so it is
    // ejected like the others. The flower at index 2 ends the batch and gets the other method.
    EXPECT_TRUE(std::holds_alternative<EjectFromSourceMethod>(State().ViewsToSpawn.at(1).SpawnMethod));
    EXPECT_TRUE(std::holds_alternative<SemiMergeSpawnMethod>(State().ViewsToSpawn.at(2).SpawnMethod));
}

TEST_F(EntityCommandsTest, CreationStopsAtAWrongReservationOrATakenCell) {
    auto batches = Record<EntitiesCreatedEvent>();
    CreateEntitiesCommand command = TwoBerriesAndAFlower();
    // Now the second berry meets the reservation of the flower. The log names reward 0 and item 1,
    // and the first berry, created before that, stays on the board.
    std::swap(command.ReservePlacements[1], command.ReservePlacements[2]);
    EXPECT_THROW(Run(command), std::invalid_argument);
    EXPECT_TRUE(Game.HasLogged("i/j: 0/1"));
    EXPECT_EQ(At({5, 5}), "berry_1");

    // The correct command fails at its first cell, where that berry still stands. Neither attempt
    // gets as far as the event.
    EXPECT_THROW(Run(TwoBerriesAndAFlower()), MapException);
    EXPECT_TRUE(batches->empty());
}

TEST_F(EntityCommandsTest, AnIdWithoutConfigDoesNotKeepTheRestFromComing) {
    CreateEntitiesCommand command = TwoBerriesAndAFlower();
    // The unknown id comes first and has no reservation. The flower must still reach {5, 7}, so
    // the skipped reward may not use up a place.
    command.Rewards.insert(command.Rewards.begin(), {"_3", 1});
    Run(command);
    EXPECT_EQ(At({5, 7}), "flower_1");
}

TEST_F(EntityCommandsTest, AnOverrideClaimsItsShareOfTheReport) {
    CreateEntitiesCommand command = TwoBerriesAndAFlower();
    command.RewardSourceData.Action = "usual";
    // The override covers one of the two berries. The first report therefore names the special
    // source, and the second falls back to the usual one.
    command.RewardSourceData.OverridenSources = {{"special", "berry_1", 1}};
    size_t before = EventsOf(Game, "item_flow").size();
    Run(command);
    std::vector<std::string> reports = EventsOf(Game, "item_flow");
    ASSERT_EQ(reports.size(), before + 3);
    EXPECT_NE(reports[before].find("special"), std::string::npos);
    EXPECT_NE(reports[before + 1].find("usual"), std::string::npos);
}

TEST_F(EntityCommandsTest, WhatIsDestroyedInTheFrameOfItsCreationNeverGetsAView) {
    size_t views = State().SpawnedViews.size();
    Run(TwoBerriesAndAFlower());
    // No frame runs between creation and removal, so the views are still waiting requests. Both
    // ways of removal must cancel them.
    for (Cell cell : {Cell{5, 5}, Cell{5, 6}}) Run(DestroyEntityCommand{Map().GetEntityOnCell(cell)});
    Run(RemoveEntityCommand{Map().GetEntityOnCell({5, 7})});
    Game.Frames(2);
    EXPECT_EQ(State().SpawnedViews.size(), views);
    // This error is expected here and is taken out of the list, while others stay in it.
    std::erase_if(Game.Errors,
                  [](const std::string& error) { return error.starts_with("Missing entity data to remove"); });
}

TEST_F(EntityCommandsTest, DestroyingAKindSparesTheOthers) {
    PutAll("chest_1", {{5, 5}, {5, 6}});
    Put("berry_1", {5, 7});
    Run(DestroyEntitiesCommand{{EntityType::Collection}, InstantDestroyMethod{}});
    // Joining the three ids checks the three cells at once: two empty ones and the berry.
    EXPECT_EQ(At({5, 5}) + At({5, 6}) + At({5, 7}), "nonenoneberry_1");
}

TEST_F(EntityCommandsTest, ASweepGoesOutwardsAndPaysEachItemOnce) {
    auto sweeps = Record<AutoCollectablesClaimedEvent>();
    Entities coins = PutAll("Soft_2", {{9, 9}, {6, 7}, {6, 5}, {6, 6}});
    CollectEntitiesCommand command{coins, {6, 6}, 0.1f, true};
    Run(command);
    // From {6, 6} the coin on that cell is first and {9, 9} last. The two at distance 1 keep the
    // order in which they were given.
    EXPECT_EQ(sweeps->at(0), (Entities{coins[3], coins[1], coins[2], coins[0]}));
    // The delay grows by 0.1 per item, so the fourth waits 3 * 0.1 seconds.
    EXPECT_FLOAT_EQ(std::get<DelayDestroyMethod>(State().ViewsToRemove.back().DestroyMethod).Delay, 0.3f);
    // The second run gets the same coins again and must not add to the sum.
    Run(command);
    EXPECT_EQ(Held("Soft"), 16);
}

TEST_F(EntityCommandsTest, ATimerIsCompletedOnlyWhenEveryPriceCanBePaid) {
    auto& timer = Put("bush_berry_1_1", {6, 6})->Get<IUpdatableEntity>();
    timer.TimeLeft = 9;
    SetCurrency(Game, "Hard", 5);
    // Two prices are asked and the one in Wands cannot be met. Nothing may be taken from Hard
    // before that is known, and the timer must keep its 9.
    InstantCompleteCommand command{&timer, {}, {"Hard", "Wands"}, {2, 1}};
    EXPECT_THROW(Run(command), std::invalid_argument);
    EXPECT_EQ(timer.TimeLeft, 9);
    EXPECT_EQ(Held("Hard"), 5);

    // A price of zero can be paid without holding that currency, so 5 - 2 leaves 3.
    command.CurrencyAmount = {2, 0};
    Run(command);
    EXPECT_EQ(timer.TimeLeft, 0);
    EXPECT_EQ(Held("Hard"), 3);
}

TEST_F(EntityCommandsTest, ARecordIsKeptOnceByItsKey) {
    const auto& records = Get<RecordDataProvider>().Data->Records;
    size_t before = records.size();
    Run(SetRecordCommand{"tower", 3, 0});
    // The second record has the same key and replaces the first, so the list grows by one.
    Run(SetRecordCommand{"tower", 5, 3});
    ASSERT_EQ(records.size(), before + 1);
    EXPECT_EQ(records.back().CurrentRecord, 5);
}

}  // namespace
}  // namespace game
