/*
 * Checks when the HUD's panels appear, how they leave and return, and who may block the screen or
 * a tap on the map. The tests find parts by name under the HUD's owner and judge them by activity,
 * alpha and place. Some add small templates to the content to build a panel or crowd a column.
 * Toasts and panel movements run on game time, so the waits are chosen to fall between two known
 * states.
 */
#include "board/sorting/sort_type.h"
#include "controllers/i_area_click_limiter.h"
#include "controllers/i_ui_controller.h"
#include "economy/experience/player_experience_service.h"
#include "engine/animation/animator.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "save/sections/quests_data.h"
#include "support/game_fixture.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/hud/panels/game_ui_panels_controller.h"
#include "ui/hud/panels/whole_screen.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {
namespace {

class HudPanelsTest : public GameTest {
protected:
    GameUIViewModel& Hud() { return Get<GameUIViewModel>(); }
    GameUIInfoBubblesManager& Toasts() { return Hud().InfoBubblesManager(); }
    engine::Object& Part(std::string_view name) { return *Hud().Owner().FindBelow(name); }
    // The part must carry a CanvasGroup of its own, as the result is used without a check.
    float AlphaOf(std::string_view name) { return Part(name).Get<engine::CanvasGroup>()->Alpha; }
};

TEST_F(HudPanelsTest, APanelOpensWithTheLevelAndTheQuests) {
    Content.Write("templates/late_panel.xml", R"(<Object>
        <GameUIPanelsController/>
        <PanelStateController panelObject="#Panel">
            <levelData>
                <At key="MainLevel" PlayerLevel="2" NewQuestId="given" FinishedQuestId="done"/>
                <At key="ZooLevel"/>
            </levelData>
        </PanelStateController>
        <Object name="Panel"/> </Object>)");
    engine::Object& root = engine::TemplateRef("late_panel")->Copy({.Injector = &Game.Services()});
    engine::Object& panel = *root.FindBelow("Panel");
    auto& state = *root.Get<PanelStateController>();
    ProgressQuestData& quests = Get<QuestsDataProvider>().Data.GetOrCreate().ProgressData;
    // Both quests are done from the start, so the player's level is the only condition still open.
    // The 15 points complete level 1, and the panel opens in the same call, without a frame in
    // between.
    quests.FinishedQuestIDs = {"given", "done"};
    Game.Frames(2);
    EXPECT_FALSE(panel.IsActive());
    Get<PlayerExperienceService>().AddExperience(15);
    EXPECT_TRUE(panel.IsActive());

    // "given" is now neither active nor finished, which closes the panel. Making it active is
    // enough to open it again, since a new quest only has to have been received.
    quests.FinishedQuestIDs = {"done"};
    EXPECT_FALSE(state.IsActiveForMap("MainLevel"));
    quests.ActiveQuests.emplace_back(std::make_shared<QuestData>())->ID = "given";
    EXPECT_TRUE(state.IsActiveForMap("MainLevel"));
    // FinishedQuestId asks for more: "done" has to be among the finished quests, and the active
    // "given" can't make up for it.
    quests.FinishedQuestIDs = {};
    EXPECT_FALSE(state.IsActiveForMap("MainLevel"));
    EXPECT_FALSE(state.IsActiveForMap("ZooLevel")) << "the player has never been there";
    // A map without an entry in levelData counts as closed.
    EXPECT_FALSE(state.IsActiveForMap("Elsewhere"));
    root.Destroy();
}

TEST_F(HudPanelsTest, TakeBackComesUpBesideDoneAndNotInItsPlace) {
    Part("Removing").SetActive(true);
    Game.Frames(2);
    Player.Tap(Player.Find("Broom"));
    Game.Wait(1);
    // The place is noted before the second button appears and compared exactly afterwards, so even
    // a small shift of the first one fails.
    const engine::Vector2 done = Player.Find("Sweeping/Bubble/Line/Done");
    Part("TakeBack").SetActive(true);
    Game.Frames(2);
    EXPECT_GT(Player.Find("TakeBack").X, done.X);
    EXPECT_EQ(Player.Find("Sweeping/Bubble/Line/Done"), done);
}

TEST_F(HudPanelsTest, TheWholeScreenIsFreeWhenItsLastHolderLetsGo) {
    const CameraInputProcessor& gestures = *Get<CameraRoot>().InputProcessor;
    WholeScreen::Hold first = Get<WholeScreen>().Take();
    WholeScreen::Hold second = Get<WholeScreen>().Take();
    // Assigning nullptr gives a hold back. The first holder's release must not free the screen for
    // the second, so gestures stay blocked until both are gone.
    first = nullptr;
    EXPECT_TRUE(gestures.IsBlocked());
    second = nullptr;
    EXPECT_FALSE(gestures.IsBlocked());
}

TEST_F(HudPanelsTest, TheSidesLeaveAndComeBackToTheirPlaces) {
    engine::Vector2 place = Player.Find("Counters");
    Hud().AnimationController().HideRightPanels();
    Game.Wait(1);
    EXPECT_EQ(AlphaOf("Counters"), 0);
    // Only the right side was told to go, so the player's panel keeps its full alpha.
    EXPECT_EQ(AlphaOf("Player"), 1);
    // The animator switches off when its movement is over.
    EXPECT_FALSE(Part("Counters").Get<engine::Animator>()->IsEnabled());

    Hud().AnimationController().ShowAll();
    // This is checked straight after ShowAll, before any time passes, as an animator that had been
    // started would still be enabled here.
    EXPECT_FALSE(Part("Player").Get<engine::Animator>()->IsEnabled()) << "it had never left";
    Game.Wait(1);
    EXPECT_EQ(AlphaOf("Counters"), 1);
    EXPECT_NEAR(Player.Find("Counters").Y, place.Y, 0.1f);
}

TEST_F(HudPanelsTest, ManyEventsLeaveTheBottomRowFree) {
    Content.Write("templates/many_events.xml", R"(<Object> <Frame Size="140 158"/> </Object>)");
    engine::Object& side = Part("RightSide");
    // Stacked in a single column, the 14 entries would be 14 * 158 = 2212 units high.
    for (int i = 0; i < 14; ++i) engine::TemplateRef("many_events")->Copy({.Parent = &side});
    Game.Frames(2);
    engine::Rect column = side.Get<engine::Frame>()->ScreenRect();
    engine::Rect row = Part("BottomRight").Get<engine::Frame>()->ScreenRect();
    // Y grows upwards and is the rectangle's lower edge, so the column has to end at or above the
    // top of the bottom row.
    EXPECT_GE(column.Y, row.Top());
    EXPECT_NEAR(column.Right(), row.Right(), 5) << "it shrinks towards its corner";
}

TEST_F(HudPanelsTest, AToastStartsAnewWhileOthersRunOn) {
    Toasts().ShowNotEnoughSpaceBubble();
    Toasts().ShowFinishTotemBubble();
    Game.Wait(0.5f);
    // The first toast begins again from alpha 0, although it was already visible, and the second
    // one isn't disturbed.
    Toasts().ShowNotEnoughSpaceBubble();
    EXPECT_EQ(AlphaOf("toast__notEnoughSpaceBubble"), 0);
    EXPECT_EQ(AlphaOf("toast__finishTotemBubble"), 1);
    // The second toast is now 2.6 seconds old and gone. The first was restarted 0.5 seconds later,
    // so it is only 2.1 seconds old and can still be read. It disappears once it has reached 2.6
    // as well.
    Game.Wait(2.1f);
    EXPECT_TRUE(Player.Reads("No free space"));
    EXPECT_FALSE(Part("toast__finishTotemBubble").IsActive());
    Game.Wait(0.5f);
    EXPECT_FALSE(Part("toast__notEnoughSpaceBubble").IsActive());

    Toasts().ShowSortTool(SortType::Small);
    Game.Wait(0.5f);
    Toasts().ShowSortTool(SortType::Big);
    // The two sort toasts don't run side by side: showing the one for Big takes the other away at
    // once.
    EXPECT_FALSE(Part("toast__sortToolSmallUseBubble").IsActive());
}

TEST_F(HudPanelsTest, OnlyAllowedAreasAnswerATap) {
    auto answers = [this] {
        // The wait comes before the tap so that a bubble from the previous call has gone and can't
        // be taken for a new answer.
        Game.Wait(2);
        Get<IUIController>().HandleCellClick(6, 11).Forget();
        Game.Wait(0.4f);
        return Player.Reads("Opens at level");
    };
    auto& limiter = Get<IAreaClickLimiter>();
    // An empty list allows no area at all. The tapped cell belongs to area 3, which is why {2}
    // stays silent and {2, 3} answers.
    limiter.SetAllowedAreas({});
    EXPECT_FALSE(answers());
    limiter.SetAllowedAreas({2});
    EXPECT_FALSE(answers());
    limiter.SetAllowedAreas({2, 3});
    EXPECT_TRUE(answers());
    limiter.SetAllowedAreas({});
    // Unlocking overrides the empty list that was set just before.
    limiter.UnlockAllAreas();
    EXPECT_TRUE(answers());
}

}  // namespace
}  // namespace game
