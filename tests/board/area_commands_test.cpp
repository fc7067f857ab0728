#include "board/areas/area_entities.h"
#include "board/areas/clear_level_area_entities_command.h"
#include "board/areas/hide_level_area_command.h"
#include "board/areas/lock_level_area_command.h"
#include "board/areas/unlock_level_area_command.h"
#include "board/board_fixture.h"
#include "map/areas/area.h"
#include "save/wallet/i_wallet.h"
#include "simulation/rewards/reward_object.h"

namespace game {
namespace {

class AreaCommandsTest : public BoardTest {
protected:
    Entities Of(int area) { return EntitiesOfArea(State(), Map(), area); }
};

TEST_F(AreaCommandsTest, UnlockingTakesThePriceOnce) {
    auto available = Record<EntitiesBecomeAvailableEvent>();
    Run(UnlockLevelAreaCommand{2});
    SetCurrency(Game, "Wands", 7);
    Run(UnlockLevelAreaCommand{2});
    Run(UnlockLevelAreaCommand{2});
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              (std::vector<std::string>{"Can't unlock area LevelArea_2",
                                        "Area LevelArea_2 with index 2 is already unlocked!"}));
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("Wands"), 4);
    EXPECT_EQ(*available, std::vector<Entities>{Of(2)});
    EXPECT_TRUE(Map().GetArea(4)->IsRevealed());
    EXPECT_EQ(At({1, 2}), "chest_2");
}

TEST_F(AreaCommandsTest, LockingMovesProducersOutAndGivesItemsBackAsRewards) {
    Run(UnlockLevelAreaCommand{2, true});
    Put("berry_5", {9, 0});
    EntityPtr well = Put("well_wish_1", {9, 2});
    Run(LockLevelAreaCommand{2});
    EXPECT_FALSE(Map().GetArea(2)->IsUnlocked());
    EXPECT_EQ(Of(1), Entities{well});
    ASSERT_EQ(State().RewardObjects.size(), 1u);
    EXPECT_EQ(std::ranges::count(State().RewardObjects[0]->Rewards, "berry_5", &RewardEntry::ResourceID), 1);
}

TEST_F(AreaCommandsTest, AnAreaCanBeEmptiedFilledAgainAndHidden) {
    size_t items = Of(2).size();
    Run(ClearLevelAreaEntitiesCommand{2});
    EXPECT_TRUE(Of(2).empty());

    Run(SpawnLevelAreaEntitiesCommand{.AreaIndex = 2, .Type = SpawnType::Stationary});
    EXPECT_TRUE(Of(2).empty());
    Run(SpawnLevelAreaEntitiesCommand{.AreaIndex = 2, .Availability = ObjectAvailability::Locked});
    ASSERT_EQ(Of(2).size(), items);
    EXPECT_EQ(Of(2).front()->Availability(), ObjectAvailability::Locked);

    Game.Frames(1);
    Run(HideLevelAreaCommand{Map().GetArea(2)});
    Game.Frames(2);
    EXPECT_FALSE(Map().GetArea(2)->IsRevealed());
    EXPECT_TRUE(Of(2).empty());
    EXPECT_EQ(State().SpawnedViews.size(), State().Entities.size());
}

}  // namespace
}  // namespace game
