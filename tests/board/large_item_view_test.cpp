/*
 * Checks that the picture of an item of two by two cells stands in the middle of its block, both
 * where it was put and where a drag has left it.
 */
#include "board/board_fixture.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {
namespace {

using LargeItemView = BoardTest;

TEST_F(LargeItemView, StandsInTheMiddleOfItsCellsAlsoAfterADrag) {
    EntityPtr barn = Put("barn", {5, 5});
    auto expectInTheMiddle = [&] {
        Game.Wait(1);
        // Halfway between the origin and the cell diagonal to it. The position is read anew at
        // each call, as the barn moves in between.
        engine::Vector3 middle = (WorldOf(barn->Position()) + WorldOf(barn->Position() + Cell{1, 1})) / 2;
        EXPECT_LT(engine::Vector3::Distance(barn->View->Visual->Owner().Position(), middle), 0.01f);
    };
    expectInTheMiddle();
    Player.DragCell({5, 5}, {7, 7});
    EXPECT_EQ(barn->Position(), (Cell{7, 7}));
    expectInTheMiddle();
}

}  // namespace
}  // namespace game
