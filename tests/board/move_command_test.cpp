/*
 * Runs moves on a board and checks where the items land, what the event reports and what a refused
 * move leaves behind. Each test places its items, runs commands one after another on the same
 * board, and reads the outcome from entities, views, map or saved state, so a later command starts
 * from what the earlier ones did.
 */
#include "board/moving/move_command.h"

#include "board/board_fixture.h"

namespace game {
namespace {

using MoveCommandTest = BoardTest;

TEST_F(MoveCommandTest, TheEventNamesWhoSwappedButNotWhoWasPushed) {
    auto moves = Record<MoveEvent>();
    EntityPtr berry = Put("berry_1", {6, 6}), flower = Put("flower_1", {6, 7}), coin = Put("Soft_1", {8, 8});
    Run(MoveCommand{berry, 6, 7});
    Run(MoveCommand{berry, 8, 8});
    // The first move trades places with the flower, so both are named; the second pushes the coin
    // to {7, 8}, yet names the berry alone.
    EXPECT_EQ(*moves, (std::vector<Entities>{{berry, flower}, {berry}}));
    EXPECT_EQ(flower->View->Owner().Position(), WorldOf({6, 6})) << "the second move completes the first";
    EXPECT_EQ(coin->Position(), (Cell{7, 8}));
}

TEST_F(MoveCommandTest, ALargeItemPushesOccupantsOutOfItsFootprint) {
    EntityPtr barn = Put("barn", {4, 4});
    Entities berries = PutAll("berry_1", {{7, 7}, {8, 8}});
    Run(MoveCommand{barn, 7, 7});
    EXPECT_EQ(At({4, 4}), "none");
    for (const EntityPtr& berry : berries) {
        EXPECT_FALSE((CellBlock{{7, 7}, {2, 2}}.Contains(berry->Position())));
        EXPECT_EQ(Map().GetEntityOnCell(berry->Position()), berry);
    }
    Run(MoveCommand{barn, 8, 8});
    EXPECT_EQ(barn->Position(), (Cell{8, 8})) << "onto a part of itself";
}

TEST_F(MoveCommandTest, RefusalsChangeNothing) {
    EntityPtr barn = Put("barn", {4, 4}), berry = Put("berry_1", {6, 6});
    Put("rock_shore_1", {6, 7});
    FillUp("berry_7");
    // Leaves one free cell on the full board. The barn at {8, 8} would cover it and three taken
    // ones.
    RemoveEntity(Game, {8, 8});
    auto moves = Record<MoveEvent>();
    engine::Json before = StateOf(Game)["entities"];

    const MoveCommand refused[] = {
        {berry, 6, 7},   // fixed
        {berry, 5, 5},   // too large to push
        {berry, 6, 3},   // locked
        {berry, -1, 6},  // no cell
        {barn, 9, 9},    // half in the fog
        {barn, 8, 8},    // three to push, and one free cell
    };
    for (const MoveCommand& command : refused) Run(command);
    EXPECT_EQ(StateOf(Game)["entities"].ToText(), before.ToText());
    EXPECT_TRUE(moves->empty());
}

}  // namespace
}  // namespace game
