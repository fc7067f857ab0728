/*
 * Raises the player's level through experience and follows one bush cell while the level windows
 * are closed. The fixture leaves the windows open, so each test decides how they end: by closing
 * them, by unlocking the area or by restarting.
 */
#include "economy/experience/player_experience_service.h"
#include "engine/scene/object.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/view/level_cell_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/map_stage.h"
#include "support/game_fixture.h"

namespace game {
namespace {

// Level 3 has revealed area 3, and the windows for two levels still have to be shown.
class AreaBehindAWindow : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<PlayerExperienceService>().AddExperience(50);
        Game.Frames(1);
    }
    const LevelCell& BushCell() { return Get<IEntityMap>().GetCell({5, 11}); }
    // Gives "fog", "bush", both joined or nothing, so a wrong mix shows in the comparison. The
    // view may be missing and counts as hidden then.
    std::string Shown() {
        const auto& view = BushCell().Entity()->View;
        return std::string(BushCell().CellView->ShowsFog() ? "fog" : "") +
               (view && view->VisualRoot->IsSwitchedOn() ? "bush" : "");
    }
    void CloseWindow() {
        Game.Wait(2);
        Player.Tap(Player.Find("Collect"));
    }
};

TEST_F(AreaBehindAWindow, KeepsItsFogAndHidesItsItemsUntilTheLastHasClosed) {
    EXPECT_TRUE(BushCell().Area.IsRevealed());
    EXPECT_EQ(Shown(), "fog");
    CloseWindow();
    CloseWindow();
    EXPECT_EQ(Shown(), "fog");
    // Closing the last window isn't enough at once: the fog needs up to a second more to make way.
    Game.Wait(1);
    EXPECT_EQ(Shown(), "bush");
}

TEST_F(AreaBehindAWindow, WaitsNoLongerOnceItIsUnlocked) {
    UnlockArea(Game, 3);
    Game.Frames(1);
    EXPECT_EQ(Shown(), "bush");
}

TEST_F(AreaBehindAWindow, IsUnveiledAtTheNextStart) {
    Game.Wait(1);
    Game.Restart();
    EXPECT_EQ(Shown(), "bush");
}

}  // namespace
}  // namespace game
