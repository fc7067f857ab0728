/*
 * Tests the grid that holds a map's objects: placing, moving and removing them, searching for free
 * cells, uncovering blocked cells, and turning a drawn layout into a config. The fixtures build
 * small levels from rows of signs, where a number is a cell's area and "~" is water. The first
 * coordinate of a cell is its row and the second its place in the row, so {3, 0} is the water in
 * the first layout. Expected counts and orders follow from these drawings, so a change to a layout
 * changes them too.
 */
#include "map/grid/map_direction.h"
#include "map/grid/map_exception.h"
#include "map/grid/placeholder_object.h"
#include "support/cell_printing.h"
#include "support/engine_fixture.h"
#include "support/level_rig.h"

namespace game {
namespace {

using namespace engine;
using Cells = std::vector<Vector2Int>;

constexpr const char* kLargeItems = R"([
    {"$type": "CollectableConfig", "Id": "crate", "SizeX": 2, "SizeY": 2},
    {"$type": "CollectableConfig", "Id": "bench", "SizeX": 1, "SizeY": 2}])";

class LevelGrid : public EngineTest {
protected:
    // Twenty cells, of which four belong to the locked area 2 and one is water. That leaves the 15
    // open cells on which the counts below rest.
    LevelRig Rig{LayoutOf({"1 1 1 1 2",  //
                           "1 1 1 1 2",  //
                           "1 1 1 1 2",  //
                           "~ 1 1 1 2"}),
                 kLargeItems};
    game::Level& Grid = Rig.Level;

    LevelGrid() { Rig.UncoverAll(); }
    // The caller gets shared ownership, but may drop it: the grid's cells keep the placeholder
    // alive as well.
    std::shared_ptr<PlaceholderObject> Reserve(Vector2Int cell) {
        auto placeholder = std::make_shared<PlaceholderObject>(cell);
        Grid.PlaceObject(*placeholder, cell, true, false);
        return placeholder;
    }
};

TEST_F(LevelGrid, RefusesBlocksOffTheLandOrOnOthers) {
    Rig.Put("berry_1", {0, 0});
    EntityPtr crate = Rig.Put("crate", {1, 1});
    struct Case {
        Vector2Int Cell;
        bool IgnoreLocked, IgnoreOthers, Fits;
    };
    // The crate covers 2 by 2 cells from the given one. At {1, 2} it overlaps its own present
    // block, which does not count against it. {2, 0} would cover the water at {3, 0}, and neither
    // flag excuses water or the edge. {0, 3} reaches into locked area 2, and {0, 0} holds the
    // berry, so there the matching flag decides.
    for (Case c : {Case{{1, 2}, false, false, true},
                   {{3, 1}, true, true, false},
                   {{2, 0}, true, true, false},
                   {{-1, 1}, true, true, false},
                   {{0, 3}, false, false, false},
                   {{0, 3}, true, false, true},
                   {{0, 0}, false, false, false},
                   {{0, 0}, false, true, true}}) {
        EXPECT_EQ(Grid.CanPlaceObject(*crate, c.Cell, c.IgnoreLocked, c.IgnoreOthers), c.Fits) << c.Cell.X << c.Cell.Y;
    }
    // A refused placement throws nothing and leaves the object where it was.
    Grid.PlaceObject(*crate, {3, 1}, false, false);
    EXPECT_EQ(crate->Position(), (Vector2Int{1, 1}));
}

TEST_F(LevelGrid, AMovedObjectLeavesItsOldBlock) {
    EntityPtr crate = Rig.Put("crate", {0, 0});
    Grid.PlaceObject(*crate, {1, 1}, false, false);
    for (LevelCell& cell : Grid.Cells()) EXPECT_EQ(cell.Entity() != nullptr, crate->Block().Contains(cell.Position()));
    // The crate takes 4 of the 15 open cells, leaving 11 empty. The available count includes
    // occupied cells and stays at 15.
    EXPECT_EQ(Grid.EmptyCellCount(), 11);
    EXPECT_EQ(Grid.AvailableCellCount(), 15);
}

TEST_F(LevelGrid, CellsKeepTheirObjectAlive) {
    // Only a weak pointer is kept here, so the shared one that Reserve returns is gone after this
    // line and the cells are the remaining owners.
    std::weak_ptr<PlaceholderObject> placeholder = Reserve({1, 1});
    ASSERT_FALSE(placeholder.expired());
    Grid.RemoveObject(*Grid.GetObject({1, 1}));
    EXPECT_TRUE(placeholder.expired());
}

TEST_F(LevelGrid, ReportsObjectsThatAreNotWhereTheySay) {
    auto absent = std::make_shared<PlaceholderObject>(Vector2Int{1, 2});
    auto failureOf = [](auto action) -> std::string {
        try {
            action();
        } catch (const MapException& failure) {
            return failure.what();
        }
        return "none";
    };
    EXPECT_EQ(failureOf([&] { Grid.RemoveObject(*absent); }),
              "Removing already null object at 1:2. To remove: PlaceholderObject at (1:2)");
    EntityPtr berry = Rig.Put("berry_1", {1, 2});
    std::string wrong = "Found wrong object at remove. Found: " + berry->ToText() + ". To remove: " + absent->ToText();
    EXPECT_EQ(failureOf([&] { Grid.RemoveObject(*absent); }), wrong);
    // Placing fails like removing: the object claims to stand at 1:2, where the grid finds the
    // berry.
    EXPECT_EQ(failureOf([&] { Grid.PlaceObject(*absent, {0, 0}, false, false); }), wrong);
    EXPECT_THROW(Grid.GetCell({4, 0}), std::out_of_range);
}

TEST_F(LevelGrid, SearchesGoOutwardsInAFixedOrder) {
    Cells found;
    // Cells already found are passed as ones to skip, so each call yields the next cell in the
    // order.
    for (int i = 0; i < 10; ++i) found.push_back(Grid.GetClosestEmptyCellIndex({1, 1}, found, {1, 1}).value());
    // This is the order of a breadth-first walk that steps to X - 1, Y - 1, X + 1 and Y + 1. {0,
    // 1} adds {0, 0} and {0, 2}, {1, 0} adds {2, 0}, and {2, 1} adds {3, 1} and {2, 2}.
    EXPECT_EQ(found, (Cells{{1, 1}, {0, 1}, {1, 0}, {2, 1}, {1, 2}, {0, 0}, {0, 2}, {2, 0}, {3, 1}, {2, 2}}));
    EXPECT_EQ(Grid.GetEmptyPositions({1, 1}, {1, 1}, {}, 10), found);
    // A limit of 0 means no limit, so all 15 open cells come back.
    EXPECT_EQ(Grid.GetEmptyPositions({1, 1}, {1, 1}, {}, 0).size(), 15u);
}

TEST_F(LevelGrid, TheClosestEmptyBlockLiesWhollyOnOpenCells) {
    // A start outside the grid is allowed. The corner nearest to it, {3, 0}, is water, and one
    // step up lies {2, 0}.
    EXPECT_EQ(Grid.GetClosestEmptyCellIndex({99, -5}, {}, {0, 0}), (Vector2Int{2, 0}));
    // From {3, 3} a 2 by 2 block would leave the grid, and from {2, 3} it would reach into area 2,
    // so {2, 2} is the first that fits.
    EXPECT_EQ(Grid.GetClosestEmptyCellIndex({3, 3}, {}, {2, 2}), (Vector2Int{2, 2}));
    EXPECT_EQ(Grid.GetClosestEmptyCellIndex({0, 0}, {}, {4, 4}), std::nullopt);
}

TEST_F(LevelGrid, OnlySmallMovableItemsGiveWay) {
    Rig.Put("rock_shore_1", {1, 1});
    Rig.Put("bench", {0, 1});
    Reserve({1, 0});
    Rig.Put("berry_1", {2, 1});
    // The walk meets the bench at {0, 1} and the placeholder at {1, 0}, which both stay, then the
    // berry at {2, 1}, which can be moved. It comes before the empty {1, 2}.
    EXPECT_EQ(Grid.GetClosestAvailableCellIndex({1, 1}, {}), (Vector2Int{2, 1}));
    // The neighbour search does accept the placeholder's cell. {1, 2} is missing because the list
    // names cells to leave out, the opposite of its meaning in the next call.
    EXPECT_EQ(Grid.GetAvailableNeighborCellIndexes({1, 1}, Cells{{1, 2}}), (Cells{{1, 0}, {2, 1}}));
    // For the results of a merge, the cells of its group count as free.
    EXPECT_EQ(Grid.GetEmptyPositions({1, 1}, {1, 1}, Cells{{2, 1}}, 2), (Cells{{2, 1}, {1, 2}}));
}

TEST_F(LevelGrid, ACellThatIsWaitedForIsNotEmpty) {
    // The crate is in the world but not on the grid; being listed as waiting is enough to take its
    // four cells from the empty ones. The index 999 changes nothing.
    Rig.ObstructedData.Data->ObstructedEntitiesIndices = {999, Rig.World.Add("crate", 0, 0)->Index};
    EXPECT_EQ(Grid.EmptyCellCount(), 11);
    EXPECT_EQ(Grid.GetClosestEmptyCellIndex({0, 0}, {}, {1, 1}), (Vector2Int{2, 0}));
    // GetEmptyPositions does not heed the waiting crate and still offers {0, 0}.
    EXPECT_EQ(Grid.GetEmptyPositions({0, 0}, {1, 1}, {}, 1), (Cells{{0, 0}}));
}

TEST_F(LevelGrid, OppositeDirectionsCancelAndAreReported) {
    // Empties the log, so that the last check sees just the message of this test.
    Log.Take();
    EXPECT_EQ(ToVector(MapDirection::Up | MapDirection::Left), (Vector2Int{-1, 1}));
    EXPECT_EQ(ToVector(MapDirection::Up | MapDirection::Down), Vector2Int{});
    EXPECT_EQ(Log.Take(), "error: Calculating direction vector with both Up and Down \n");
}

class LevelUncovering : public EngineTest {
protected:
    static LevelConfig Layout() {
        LevelConfig layout = LayoutOf({"1 1 1 2 ~ 1",  //
                                       "1 1 1 2 ~ 1",  //
                                       "1 1 1 2 ~ 1"});
        // The layout names the stump as a source that blocks its neighbours, but a stump must also
        // stand there for anything to be hidden.
        layout.Cells[0].Cells[0].EntityId = "stump_old_1";
        layout.Cells[0].Cells[0].BlockDirections = BlockDirections::All;
        return layout;
    }
    // "#" for a blocked cell.
    std::string Blocked() {
        std::string text;
        for (LevelCell& cell : Rig.Level.Cells()) {
            if (cell.PosY == 0 && cell.PosX > 0) text += ' ';
            text += cell.IsBlockedByOtherObjects() ? '#' : '.';
        }
        return text;
    }

    LevelRig Rig{Layout(), kLargeItems};
};

TEST_F(LevelUncovering, StopsAtWaterLockedAreasAndTheGivenArea) {
    // {0, 3} lies in area 2, which is still locked, so the uncovering ends where it starts.
    Rig.Level.UnblockCellsBlockedByOtherObjects({0, 3}, 0);
    EXPECT_EQ(Blocked(), "###### ###### ######");
    Rig.Area(2).Unlock();
    // The second argument keeps the spread within one area, while 0 lets it enter any unlocked
    // one. The last column is area 1 too, but lies behind the water and stays blocked both times.
    Rig.Level.UnblockCellsBlockedByOtherObjects({1, 1}, 1);
    EXPECT_EQ(Blocked(), "...### ...### ...###");
    Rig.Level.UnblockCellsBlockedByOtherObjects({1, 1}, 0);
    EXPECT_EQ(Blocked(), "....## ....## ....##");
}

TEST_F(LevelUncovering, ABlockingSourceHidesItsNeighboursAndLargeItemsOnThem) {
    EntityPtr stump = Rig.Put("stump_old_1", {0, 0});
    EntityPtr bench = Rig.Put("bench", {0, 1});
    EntityPtr crate = Rig.Put("crate", {1, 1});
    for (LevelCell& cell : Rig.Level.Cells()) cell.SetIsBlockedFromOtherObjects(true);

    EXPECT_EQ(Rig.Level.UnblockCellsBlockedByOtherObjects({2, 2}, 1), (Entities{crate, stump}));
    // The stump hides {0, 1} and {1, 0} but not the diagonal {1, 1}. {0, 2} is no neighbour of it,
    // yet stays blocked because the bench covers both {0, 1} and {0, 2}.
    EXPECT_EQ(Blocked(), ".##### #..### ...###");
    EXPECT_EQ(bench->Availability(), ObjectAvailability::Hidden);

    Rig.Level.RemoveObject(*stump);
    // The result lists what this call uncovered, so the crate, free since the first call, is not
    // in it.
    EXPECT_EQ(Rig.Level.UnblockCellsBlockedByOtherObjects({2, 2}, 1), Entities{bench});
    EXPECT_EQ(bench->Availability(), ObjectAvailability::Available);
}

TEST_F(LevelUncovering, ASourceThatTheLayoutDoesNotNameHidesNothing) {
    Rig.Put("rock_shore_1", {0, 0});
    Rig.Level.UnblockCellsBlockedByOtherObjects({2, 2}, 1);
    EXPECT_EQ(Blocked(), "...### ...### ...###");
}

TEST(LevelLayouts, SayWhatIsWrongAndWhere) {
    // Applies one change to a layout that is otherwise valid, as the first check proves, so the
    // message can come from nothing but that change. Positions in messages are row:column, counted
    // from 0.
    auto faultOf = [](auto change) -> std::string {
        LevelLayout layout;
        layout.Id = "L";
        layout.Legend["1"] = {.AreaIndex = 1};
        layout.Legend["~"] = {.AreaIndex = 1, .IsAccessible = false};
        layout.Rows = {"1 1", "1 ~"};
        layout.Areas = {{1, {{0, 0}}, {}}};
        change(layout);
        try {
            layout.ToConfig();
        } catch (const TemplateError& fault) {
            return fault.what();
        }
        return "none";
    };
    using L = LevelLayout;
    EXPECT_EQ(faultOf([](L&) {}), "none");
    EXPECT_EQ(faultOf([](L& l) { l.Rows[1] = "1 x"; }), "layout 'L': the sign \"x\" at 1:1 is not in the legend");
    EXPECT_EQ(faultOf([](L& l) { l.Rows[1] = "1"; }), "layout 'L': row 1 has 1 cells, but row 0 has 2");
    EXPECT_EQ(faultOf([](L& l) { l.Items = {{"a", {{1, 1}}, {}, {}}}; }), "layout 'L': a at 1:1 is not on land");
    EXPECT_EQ(faultOf([](L& l) { l.Items = {{"a", {{0, 1}, {0, 1}}, {}, {}}}; }),
              "layout 'L': a and a both stand at 0:1");
    EXPECT_EQ(faultOf([](L& l) { l.Areas.clear(); }), "layout 'L': area 1 is not listed in Areas");
}

}  // namespace
}  // namespace game
