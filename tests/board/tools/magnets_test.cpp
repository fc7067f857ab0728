/*
 * Checks what the two sorting tools gather, where the items end up and when a use is refused. Most
 * tests call the sorting service directly with a target and a size, then read cells from the map
 * or the entities; the last one drags the tool from the toolbox. A use spends one unit of
 * currency, and the fixture grants one of each size, so a second use of the same size has nothing
 * to pay with.
 */
#include "board/moving/move_limiter.h"
#include "board/tools/tools_fixture.h"

namespace game {
namespace {

class Magnets : public ToolsTest {
protected:
    void SetUp() override {
        ToolsTest::SetUp();
        UnlockMagnets(Game);
        SetCurrency(Game, "SmallSortTool", 1);
        SetCurrency(Game, "BigSortTool", 1);
    }
    IEntitySortingService& Sorting() { return Get<IEntitySortingService>(); }
    SortUseResponse Sort(const EntityPtr& target, SortType type) { return Sorting().UseSort(target, type).Result(); }
};

TEST_F(Magnets, RefuseForTheFirstReasonAndThenCostNothing) {
    using enum SortUseResult;
    Entities berries = PutAll("berry_1", {{4, 4}, {9, 9}});
    EXPECT_EQ(Sort(berries[0], SortType::Small).Result, NotEnoughEntities);
    // The lone rock is refused for its type and not for its number, so the type is checked first.
    EXPECT_EQ(Sort(Put("rock_shore_1", {4, 9}), SortType::Small).Result, WrongEntityType);
    Put("berry_1", {9, 4});
    Cell only[] = {{4, 4}};
    Get<IMoveLimiter>().SetPossibleMovements({}, only);
    EXPECT_EQ(Sort(berries[0], SortType::Small).Result, NotYetUnlocked);
    Get<IMoveLimiter>().SetPossibleMovements({}, {});
    EXPECT_EQ(Held("SmallSortTool"), 1);

    // Three berries make a sort possible, and only the two brought to the target are counted.
    EXPECT_EQ(Sort(berries[0], SortType::Small).AffectedEntitiesCount, 2);
    EXPECT_EQ(Sort(berries[0], SortType::Small).Result, NotEnoughCurrency);
    Get<QuestsDataProvider>().Data->ProgressData.FinishedQuestIDs.clear();
    // The big tool still has its one unit, so this refusal comes from the cleared quests.
    EXPECT_EQ(Sort(berries[0], SortType::Big).Result, NotYetUnlocked);
}

TEST_F(Magnets, TheSmallOneTakesTheFirstFiveAndLeavesANeighbourInItsPlace) {
    Entities berries = PutAll("berry_1", {{4, 4}, {9, 9}, {6, 7}, {4, 9}, {9, 4}, {8, 8}, {6, 6}});
    Sort(berries.back(), SortType::Small);
    std::vector<Cell> cells;
    for (const EntityPtr& berry : berries) cells.push_back(berry->Position());
    // The five are taken in the order they were placed. {6, 7} is one of them and stays, three
    // fill the other sides of {6, 6}, and the fifth goes to {4, 6} beside {5, 6}. The berry at {8,
    // 8} is the sixth and is left out.
    EXPECT_EQ(cells, (std::vector<Cell>{{5, 6}, {6, 5}, {6, 7}, {7, 6}, {4, 6}, {8, 8}, {6, 6}}));
}

TEST_F(Magnets, OnAFullBoardItemsTradePlaces) {
    Entities berries = PutAll("berry_1", {{6, 6}, {4, 4}, {9, 9}});
    FillUp("flower_1");
    Sort(berries[0], SortType::Big);
    Game.Frames(2);
    Game.Restart();
    // The group includes the berry asked about, so 3 means that all of them are together, even
    // after the restart.
    EXPECT_EQ(Map().GetAdjacentEntities({6, 6}).size(), 3u);
    EXPECT_EQ(At({4, 4}), "flower_1");
    EXPECT_EQ(At({9, 9}), "flower_1");
    EXPECT_EQ(Held("BigSortTool"), 0);
}

TEST_F(Magnets, AnEnclosedTargetGathersItsKindNearby) {
    Entities berries = PutAll("berry_1", {{4, 4}, {9, 8}, {9, 9}});
    PutAll("rock_shore_1", {{4, 5}, {5, 4}});
    Sort(berries[0], SortType::Big);
    EXPECT_EQ(Map().GetAdjacentEntities(berries[1]->Position()).size(), 2u);
    // The target's coordinates add up to 8 and those of the rocks to 9, so 10 is the next
    // diagonal, with cells such as {5, 5}.
    EXPECT_EQ(berries[1]->X() + berries[1]->Y(), 10);
}

TEST_F(Magnets, ATargetThatGoesWhileThePlayerIsAskedCostsNothing) {
    Game.Restart();
    Game.Wait(1);
    PutAll("berry_1", {{6, 6}, {4, 4}, {9, 9}});
    engine::Vector2 target = Player.Reach(Cell{6, 6});
    Player.Tap(Player.Find("ToolboxButton"));
    Game.Wait(0.5f);
    Player.Drag(Player.Find("SmallMagnet"), target);
    Game.Wait(1);
    // Goes after the drop and before the answer, so the confirmed sort finds no target.
    RemoveEntity(Game, {6, 6});
    Player.Tap(Player.Find("Confirm"));
    Game.Wait(1);
    EXPECT_EQ(Held("SmallSortTool"), 1);
    EXPECT_FALSE(State().DummyView);
}

}  // namespace
}  // namespace game
