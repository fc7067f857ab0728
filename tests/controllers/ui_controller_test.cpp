#include "controllers/ui/ui_controller.h"

#include "controllers/i_ui_controller.h"
#include "controllers/ui/level_up_windows.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/world/map_configs.h"
#include "support/entity_game_fixture.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/windows/ui_window_manager.h"

namespace game {
namespace {

class UIControllerTest : public GameTest {
protected:
    UIController& Controller() { return Get<UIController>(); }

    // The kind of message that a tap on the cell shows; empty for none.
    std::string ToastAt(engine::Vector2Int cell) {
        Game.Wait(2.5f);
        Get<IUIController>().HandleCellClick(cell.X, cell.Y).Forget();
        for (const engine::Object* toast : Get<GameUIViewModel>().InfoBubblesManager().Owner().Children()) {
            if (toast->IsActive()) return toast->Name;
        }
        return "";
    }

    void AddDialogue() {
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
            {"$type": "DialogueConfig", "Id": "hello", "Replicas": ["line"]},
            {"$type": "DialogueReplicaConfig", "Id": "line", "LeftCharacter": "Tilda", "Text": ["btn_yes"]}])"));
        Get<DialoguesService>().LoadConfigs();
    }
};

TEST_F(UIControllerTest, FogTellsTheFirstThingThatKeepsIt) {
    using enum AreaRevealType;
    using Unlock = AreaUnlockType;
    const struct {
        Unlock UnlockType;
        std::vector<AreaRevealType> Types;
        std::vector<std::string> Values;
        std::string Toast;
    } cases[] = {
        {Unlock::TwistedIAP, {Totem, Level}, {"totem", "2"}, "toast__levelAreaLockedByLevelBubble"},
        {Unlock::Resources, {Level}, {"99"}, ""},
        {Unlock::Twisted, {Level}, {"99"}, "toast__healAreasBubble"},
        {Unlock::TwistedIAP, {Totem, Level}, {"totem", "1"}, "toast__paidTwistedAreaBubble"},
        {Unlock::Resources, {EntityExploration, Totem}, {"berry_3", "totem"}, "toast__finishTotemBubble"},
        {Unlock::Resources, {EntityExploration}, {"berry_3"}, "toast__levelAreaLockedByEntityBubble"},
    };
    const engine::Vector2Int cell{6, 11};
    auto& config = const_cast<LevelAreaConfig&>(*Get<IEntityMap>().GetCell(cell).Area.Config);
    for (const auto& row : cases) {
        config.AreaUnlockType = row.UnlockType;
        config.AreaRevealTypes = row.Types;
        config.AreaRevealValues = row.Values;
        EXPECT_EQ(ToastAt(cell), row.Toast);
    }
}

TEST_F(UIControllerTest, ASmallDialogueClearsTheSidesThatItCoversUntilItEnds) {
    using enum TutorialDialogueHiddenPanels;
    using Position = TutorialDialoguePosition;
    const struct {
        Position Place;
        TutorialDialogueHiddenPanels Hidden;
        bool LeftStays, RightStays;
    } cases[] = {
        {Position::LeftBottom, Default, false, false}, {Position::RightBottom, Default, false, false},
        {Position::Center, Default, true, false},      {Position::Top, Default, true, true},
        {Position::Center, Left, false, true},         {Position::Top, Right, true, false},
        {Position::LeftBottom, None, true, true},      {Position::Top, All, false, false},
    };
    AddDialogue();
    const GameUIAnimationController& panels = Get<GameUIViewModel>().AnimationController();
    for (const auto& row : cases) {
        SCOPED_TRACE(&row - cases);
        Controller().ShowSmallDialogue("hello", row.Place, 0, row.Hidden).Forget();
        Game.Wait(0.5f);
        EXPECT_TRUE(Player.Reads("Yes"));
        EXPECT_EQ(panels.LeftPanelsActive(), row.LeftStays);
        EXPECT_EQ(panels.RightPanelsActive(), row.RightStays);
        Get<IUiManager>().InstanceOf(WindowType::Of<SmallDialogueViewModel>()).Close();
        Game.Wait(0.5f);
        EXPECT_TRUE(panels.LeftPanelsActive() && panels.RightPanelsActive());
    }
}

TEST_F(UIControllerTest, ThePanelsComeBackOnlyAfterTheLastQueuedDialogue) {
    Controller().ShowDialogue("dlg_T_bush");
    Controller().ShowDialogue("dlg_T_five");
    for (const char* line : {"A little energy", "Five make two"}) {
        Game.Wait(2);
        EXPECT_TRUE(Player.Reads(line));
        EXPECT_FALSE(Get<GameUIViewModel>().AnimationController().LeftPanelsActive());
        Player.Tap(Player.Find("Dialogue/Next"));
    }
    EXPECT_TRUE(Get<GameUIViewModel>().AnimationController().LeftPanelsActive());
}

TEST_F(UIControllerTest, ACollectionsWindowNeedsACollection) {
    ClearBoard(Game);
    PutEntity(Game, {6, 6}, "berry_1");
    Get<IUIController>().OpenCollectionWindow(6, 6).Forget();
    ASSERT_EQ(Game.Errors.size(), 1u);
    EXPECT_TRUE(Game.HasLogged("Trying to open collection at 6:6, but no collection found"));
    Game.Errors.clear();
}

}  // namespace
}  // namespace game
