/*
 * Runs merges directly as commands and checks how many results and leftovers a group gives and
 * where they stand. The order of the group matters, because it decides which members are used up
 * and which remain. The later tests merge planks into a barn of two by two cells, with enough
 * room, with too little and with none that would do.
 */
#include "board/merging/merge_command.h"

#include "board/board_fixture.h"
#include "board/merging/merge_service.h"
#include "save/sections/player_data.h"

namespace game {
namespace {

using MergeCommandTest = BoardTest;

TEST_F(MergeCommandTest, EveryFiveGiveTwoAndThreeOfTheRestOneMore) {
    // The pairs are results and leftovers for sizes from 3 to 15. Seven gives {2, 2}, as five make
    // two and the other two remain; eight gives {3, 0}, as the remaining three make one more.
    constexpr MergeCount kFromThree[] = {{1, 0}, {1, 1}, {2, 0}, {2, 1}, {2, 2}, {3, 0}, {3, 1},
                                         {4, 0}, {4, 1}, {4, 2}, {5, 0}, {5, 1}, {6, 0}};
    int size = 3;
    for (MergeCount count : kFromThree) {
        EXPECT_EQ(Get<MergeService>().CalculateEntityCount(size, "berry_2"), count) << size;
        ++size;
    }
    // A hero comes out once however large the group is, and nothing is left over.
    EXPECT_EQ(Get<MergeService>().CalculateEntityCount(7, "hero"), (MergeCount{1, 0}));
}

TEST_F(MergeCommandTest, LeftoversAreTheLastOfTheGroupAndNoPartOfTheEvent) {
    auto merges = Record<MergeEvent>();
    // Five of the seven are used up for two results on the first two cells. The last two members
    // follow on the next cells, the very last one first.
    Entities group = PutAll("berry_1", {{6, 4}, {6, 5}, {6, 6}, {6, 7}, {6, 8}, {6, 9}, {9, 9}});
    Run(MergeCommand{group, {6, 4}});

    EXPECT_EQ(*merges, (std::vector<Entities>{{Map().GetEntityOnCell({6, 4}), Map().GetEntityOnCell({6, 5})}}));
    EXPECT_EQ(Map().GetEntityOnCell({6, 6}), group[6]);
    EXPECT_EQ(Map().GetEntityOnCell({6, 7}), group[5]);
    EXPECT_EQ(Get<PlayerDataProvider>().Data->Merge5Made, 1);
    EXPECT_EQ(Get<PlayerDataProvider>().Data->Merge3Made, 0);
}

TEST_F(MergeCommandTest, AUniversalItemIsNeverLeftOver) {
    Entities group = PutAll("berry_1", {{6, 4}, {6, 5}, {6, 6}});
    // By its order in the group the joker would be the leftover of the four, but the berry before
    // it stays instead.
    group.push_back(Put("joker", {9, 9}));
    Run(MergeCommand{group, {6, 4}});
    EXPECT_EQ(Map().GetEntityOnCell({6, 5}), group[2]);
    EXPECT_EQ(std::ranges::count(State().Entities, group[3]), 0);
}

TEST_F(MergeCommandTest, TheLeftoverOfALargeResultStandsBesideIt) {
    Entities group = PutAll("plank", {{6, 6}, {6, 7}, {7, 6}, {9, 9}});
    Run(MergeCommand{group, {6, 6}});
    EXPECT_EQ(At({6, 6}), "barn");
    EXPECT_EQ(At({7, 7}), "barn");
    // The barn covers {6, 6} to {7, 7}. The fourth plank must own the cell that it claims,
    // wherever that is.
    EXPECT_EQ(Map().GetEntityOnCell(group[3]->Position()), group[3]);
    EXPECT_EQ(group[3]->Availability(), ObjectAvailability::Available);
}

TEST_F(MergeCommandTest, ALargeResultOnACrowdedBoardWaitsForItsCells) {
    Entities group = PutAll("plank", {{6, 6}, {6, 7}, {4, 4}});
    // After the merge just the three cells of the planks are free, and the barn would also need
    // {7, 6} and {7, 7}.
    FillUp("berry_7");
    auto merges = Record<MergeEvent>();
    Run(MergeCommand{group, {6, 6}});
    EntityPtr barn = merges->at(0).at(0);
    EXPECT_EQ(barn->Availability(), ObjectAvailability::Obstructed);

    for (Cell cell : barn->Block()) {
        // Some cells of the block are free already, so the id is checked before removing. Two
        // frames later the barn has taken its place without a further command.
        if (At(cell) == "berry_7") RemoveEntity(Game, cell);
    }
    Game.Frames(2);
    EXPECT_EQ(barn->Availability(), ObjectAvailability::Available);
}

TEST_F(MergeCommandTest, WithoutRoomForTheResultNothingChanges) {
    // At this edge, a large item would reach into the fog.
    Entities group = PutAll("plank", {{9, 9}, {9, 5}, {4, 9}});
    FillUp("berry_7");
    Entities before = State().Entities;
    Run(MergeCommand{group, {9, 9}});
    // The merge is called off as a whole: the flag is set, the planks stay, and the list has the
    // same entities in the same order.
    EXPECT_TRUE(State().ClearMerge);
    EXPECT_EQ(At({9, 9}), "plank");
    EXPECT_EQ(State().Entities, before);
}

}  // namespace
}  // namespace game
