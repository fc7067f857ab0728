/*
 * Tests the rules of the production line without its window: what an order needs, how time away is
 * counted, and what a full shelf, a skip or a missing record does. Tests about time order goods,
 * move the clock and then run frames, because the line advances in frames. Some write straight
 * into the component to reach a state that orders would not bring about. The last two check that
 * ships and random rewards keep to goods that can be made.
 */
#include "economy/rewards/reward_processor.h"
#include "engine/animation/animator.h"
#include "features/buildings/houses/views/house_view_visual.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "manufacturing_fixture.h"
#include "save/config/entities/item_configs.h"
#include "save/sections/harbor_data.h"
#include "simulation/views/visual_of.h"

namespace game {
namespace {

using Goods = std::vector<std::string>;
using engine::TimeSpan;

TEST_F(ManufacturingTest, NothingIsTakenWithoutASlotARecipeOrAllIngredients) {
    // The recipe is still locked here, so this order has to leave the apples alone. The second
    // order knows the recipe but fails for want of corn.
    Queue("goods_pie");
    Get<ManufacturingHelperService>().UnlockNewGoods("goods_pie");
    SetCurrency(Game, "Corn", 0);
    Queue("goods_pie");
    EXPECT_EQ(Held("Apple"), kPlenty);
    EXPECT_TRUE(Get<ManufacturingHelperService>().GetAvailableGoodsForHouse(*Bakery()).empty());

    SetCurrency(Game, "Corn", 10);
    for (int i = 0; i < 3; ++i) Queue("goods_bun");
    Pass(31);
    Game.Frames(1);
    Queue("goods_bun");  // the finished goods still take a slot
    // A bun takes 2 corn, so three buns bring 10 down to 4 and the refused fourth takes none.
    EXPECT_EQ(Held("Corn"), 4);
    // Of the three slots one holds the finished bun and one belongs to the bun being made, which
    // leaves one for the queue.
    EXPECT_EQ(ManufacturingService::GetTotalQueueSlotsCount(*Bakery()), 1);
}

TEST_F(ManufacturingTest, TimeAwayCountsForTheWholeQueueToTheSecond) {
    Get<ManufacturingHelperService>().UnlockNewGoods("goods_gingerbread");
    for (const char* goods : {"goods_gingerbread", "goods_bun", "goods_gingerbread"}) Queue(goods);
    const engine::DateTime start = Line(Bakery()).ProductionStartTime;
    Game.Frames(2);

    Game.Quit();
    Pass(1500);
    Game.Restart();
    Game.Frames(3);
    EXPECT_EQ(Line(Bakery()).CompletedGoods, (Goods{"goods_gingerbread", "goods_bun"}));
    // The third item starts when the second one ended, 1200 + 30 = 1230 seconds after the first
    // start, and not at the moment of loading. At 1500 seconds it is therefore still being made.
    EXPECT_EQ(Line(Bakery()).ProductionStartTime, start + TimeSpan::FromSeconds(1230));

    Game.Quit();
    Pass(8 * 3600);
    Game.Restart();
    Game.Frames(3);
    EXPECT_EQ(Line(Bakery()).CompletedGoods.size(), 3u);
    EXPECT_EQ(Line(Bakery()).CurrentProgress, 110);
}

TEST_F(ManufacturingTest, AFullShelfHoldsTheLineAndLosesNoTime) {
    Queue("goods_bun");
    Queue("goods_bun");
    // Fills the shelf by hand up to its limit, so a bun that is due has nowhere to go.
    Line(Bakery()).CompletedGoods.assign(Service().CompletedGoodsAmount(), "goods_bun");
    Pass(100);
    Game.Frames(3);
    EXPECT_EQ(Line(Bakery()).QueuedGoods.size(), 1u);
    // With no room on the shelf a skip could not deliver anything, so it must not take gems
    // either.
    Service().SkipManufacturingProducingTime(Bakery()).Forget();
    EXPECT_EQ(Held("Hard"), kPlenty);

    Line(Bakery()).CompletedGoods.clear();
    // Both buns are overdue, since they need 2 * 30 of the 100 seconds. One lands per frame, and
    // the second doesn't wait another 30 seconds after the shelf is cleared.
    Game.Frames(1);
    EXPECT_EQ(Line(Bakery()).CompletedGoods.size(), 1u);
    Game.Frames(1);
    EXPECT_EQ(Line(Bakery()).CompletedGoods.size(), 2u);
}

TEST_F(ManufacturingTest, AHouseMovesForAsLongAsItWorks) {
    // Fetches the visual anew on each call, because the restart below would leave a kept pointer
    // behind.
    auto motion = [this] { return VisualOf<HouseViewVisual>(*Bakery())->Animator->State(); };
    Queue("goods_bun");
    Queue("goods_bun");
    Game.Frames(2);
    Game.Restart();
    Game.Wait(0.5f);
    EXPECT_EQ(motion(), "Manufacturing");
    // The first of two buns is done after 30 seconds and the second takes over, so the house must
    // not fall idle in between.
    Pass(30);
    Game.Wait(3);
    EXPECT_EQ(motion(), "Manufacturing");
    Pass(30);
    Game.Wait(3);
    EXPECT_EQ(motion(), "Idle");
}

TEST_F(ManufacturingTest, ASkipCostsExactlyItsPriceOnce) {
    Get<ManufacturingHelperService>().UnlockNewGoods("goods_pie");
    Queue("goods_pie");
    // Skipping the pie costs 2 gems. With 1 gem nothing is taken or finished; with 2 both gems go
    // and the pie is done.
    for (int gems : {1, 2}) {
        SetCurrency(Game, "Hard", gems);
        Service().SkipManufacturingProducingTime(Bakery()).Forget();
        EXPECT_EQ(Held("Hard"), gems == 1 ? 1 : 0);
        EXPECT_EQ(Line(Bakery()).CompletedGoods.size(), gems == 1 ? 0u : 1u);
    }
    // The line is empty now, so a further skip has nothing to finish and leaves the 5 gems alone.
    SetCurrency(Game, "Hard", 5);
    Service().SkipManufacturingProducingTime(Bakery()).Forget();
    EXPECT_EQ(Held("Hard"), 5);
}

TEST_F(ManufacturingTest, ASlotBeyondTheRankIsRefused) {
    Service().OpenManufacturingSlot(Dairy()).Forget();
    EXPECT_EQ(Line(Dairy()).ProductionSlotCount, 1);
    ASSERT_EQ(Game.Errors.size(), 1u);
    // Slots are counted from 0 in the message, so slot 1 is the dairy's second. The exchange reads
    // the error and empties the list in one step.
    EXPECT_NE(std::exchange(Game.Errors, {})[0].find("slot 1, but rank is 0. House house_dairy"), std::string::npos);
}

// This happens when the server removes the goods' record while they are being made.
TEST_F(ManufacturingTest, GoodsWithoutARecordKeepNothingFromBeingSavedAndFreeTheirHouse) {
    Queue("goods_bun");
    // Written past the service, since an order for goods without a record could not get this far.
    Line(Bakery()).GoodsInProgress = "goods_gone";
    Line(Bakery()).QueuedGoods = {"goods_gone", "goods_bun"};
    // Marks the house as changed so that the broken line gets into the save. The coins set next
    // show whether the rest is still saved while the system reports errors.
    Get<GameState>().DirtyStates.Add(Bakery(), EntityDirtyState::Update);
    SetCurrency(Game, "Soft", 123);
    Game.Wait(1.5f);
    ASSERT_FALSE(Game.Errors.empty());
    EXPECT_NE(Game.Errors.back().find("ManufacturingSystem"), std::string::npos);

    Game.Errors.clear();
    Game.Restart();
    EXPECT_EQ(Held("Soft"), 123);
    // Loading drops the unknown goods from the machine and from the queue, and the bun behind them
    // moves up to the machine.
    EXPECT_EQ(Line(Bakery()).GoodsInProgress, "goods_bun");
    EXPECT_EQ(Line(Bakery()).QueuedGoods, Goods());
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
}

TEST_F(ManufacturingTest, AShipNoLongerAsksForWhatCannotBeMade) {
    auto ship = std::make_shared<HarborShipData>();
    ship->State = ShipState::Loading;
    ship->Cargo = {{.ProductID = "goods_custard"}, {.ProductID = "goods_bun"}, {.ProductID = "Apple"}};
    Get<HarborDataProvider>().Data.GetOrCreate().HarborShips = {ship};
    Line(Dairy()).UnlockedGoods.clear();
    // Raised by hand to set off the check of the cargo without loading a level. The test holds the
    // same ship object and can read the result from it.
    Get<IEventRouter>().Trigger<LevelLoadedEvent>("MainLevel");

    Goods cargo;
    for (const ShipCargoData& slot : ship->Cargo) cargo.push_back(slot.ProductID);
    EXPECT_EQ(cargo, (Goods{"goods_butter", "goods_bun", "Apple"}));
}

TEST_F(ManufacturingTest, PlaceholdersGiveOnlyGoodsThatCanBeMade) {
    // The draw is random, so it is repeated to give a wrong pick more chances to show. Each
    // placeholder has to turn into one entry.
    for (int draw = 0; draw < 10; ++draw) {
        RewardEntries rewards = {{"GoodsAny_1", 1}, {"Goods_1", 1}};
        Get<RewardProcessor>().PreProcessRewards(rewards);
        ASSERT_EQ(rewards.size(), 2u);
        for (const RewardEntry& reward : rewards)
            EXPECT_TRUE(reward.ResourceID == "goods_bun" || reward.ResourceID == "goods_butter") << reward.ResourceID;
    }
}

}  // namespace
}  // namespace game
