/*
 * Checks which items the removing tool accepts, and how a removed item comes back. Sweep turns the
 * mode on and taps a cell; CancelRemove then returns the item to the board, or keeps it waiting if
 * there is no room. The tests go on through a full board, a restart, a clock jump and a travel to
 * see that the item is neither lost nor doubled.
 */
#include "board/tools/tools_fixture.h"
#include "controllers/i_entity_controller.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"

namespace game {
namespace {

class Removing : public ToolsTest {
protected:
    RemovingModeSystem& Mode() { return Get<RemovingModeSystem>(); }
    // The removable ids among the fixture's chains.
    std::string Removable() {
        std::string text;
        for (const char* id :
             {"brick_1", "brick_2", "brick_3", "cottage", "seed_1", "seed_2", "seed_3", "berry_1", "toy_1"})
            text += std::ranges::count(Mode().GetRemovableEntitiesIds(), id) ? std::string(id) + " " : "";
        return text;
    }
    void Sweep(Cell cell) {
        Mode().EnableRemovingMode();
        Player.TapCell(cell);
        Game.Frames(2);
    }
};

TEST_F(Removing, WhatMayGoFollowsTheHousesAndCharactersOnTheBoard) {
    EXPECT_EQ(Removable(), "seed_1 ");
    // A reference to the live component, so the changes below count at once. The cottage alone
    // adds brick_1 and brick_2; brick_3 and toy_1 follow when its rank is 1 and the hero is there.
    auto& house = Put("cottage", {4, 4})->Get<HouseComponent>();
    EXPECT_EQ(Removable(), "brick_1 brick_2 seed_1 ");
    house.IsBuilt = true;
    house.MaxRank = 2;
    EXPECT_EQ(Removable(), "brick_1 brick_2 seed_1 ");
    house.Rank = 1;
    Put("hero", {9, 9});
    EXPECT_EQ(Removable(), "brick_1 brick_2 brick_3 seed_1 toy_1 ");
    house.Rank = 0;
}

TEST_F(Removing, ATakenBackItemFindsACellOrWaitsForItsOwn) {
    Put("seed_1", {6, 6});
    Sweep({6, 6});
    Put("berry_1", {6, 6});
    Mode().CancelRemove();
    Game.Wait(1);
    EXPECT_EQ(At({5, 6}), "seed_1");

    Sweep({5, 6});
    FillUp("berry_1");
    Mode().CancelRemove();
    // The second call has nothing more to take back; the count of 1 at the end shows that it made
    // no copy.
    Mode().CancelRemove();
    Game.Frames(2);
    Game.Restart();
    RemoveEntity(Game, {5, 6});
    Game.Frames(2);
    EXPECT_EQ(At({5, 6}), "seed_1");
    EXPECT_EQ(Count("seed_1"), 1);
}

TEST_F(Removing, ATakenBackItemGoesOnWaking) {
    EntityPtr seed = Put("seed_1", {6, 6});
    Get<IEntityController>().ActivateEntity(6, 6).Forget();
    Sweep({6, 6});
    ASSERT_EQ(At({6, 6}), "none");
    Mode().CancelRemove();
    Game.Wait(1);
    EXPECT_FALSE(seed->IsActive);
    Game.Clock.Move(engine::TimeSpan::FromSeconds(30));
    Game.Frames(2);
    // The pointer from the start still serves, so the same entity came back and its waking was not
    // cut short.
    EXPECT_TRUE(seed->IsActive);
}

TEST_F(Removing, ATravelEndsTheMode) {
    Put("seed_1", {6, 6});
    Sweep({6, 6});
    SwitchLevel(Game, kSecondLevel);
    EXPECT_FALSE(Mode().IsRemovingModeActive());
    EXPECT_FALSE(Mode().IsCancelAllowed());
}

}  // namespace
}  // namespace game
