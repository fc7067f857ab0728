/*
 * Tests tutorial steps that turn something on and off, take over a tap on a map item, or rename
 * and select things in open windows. The first test runs its table through Load and Check of the
 * window fixture, and the other two load named tutorials and start them by hand. The game's state
 * carries over from one tutorial to the next within a test, so the order of cases and calls
 * matters.
 */
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "features/animals/ui/exchange/aviary_exchange_animal_popup_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "map/i_map_limiter.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "tutorial/window_actions_fixture.h"
#include "ui/hud/game_ui_view_model.h"

using namespace engine;
using namespace game;

namespace {

// Actions that switch something on or off, and those that no lesson uses.
class SwitchingActionsTest : public WindowActionsTest {};

TEST_F(SwitchingActionsTest, PicturesShowThroughTheDimmingUntilTheyAreSwitchedOff) {
    auto picture = [this](const char* name) { return Get<GameUIViewModel>().Owner().FindBelow(name); };
    // An element counts as lit when it has a Canvas of its own that overrides sorting. Without a
    // Canvas it is unlit, so the check also holds if switching off removes the component.
    auto isLit = [&](const char* name) {
        auto* canvas = picture(name)->Get<Canvas>();
        return canvas && canvas->OverrideSorting;
    };
    // The cases share one game and run from top to bottom, so a case that switches off needs an
    // earlier one to have switched on. Energy/Help is hidden again before the last case, whose
    // final step shows it. Seeing it there proves that the chain went on past the failed first
    // action and the ones that do nothing.
    const Case cases[] = {
        {"<HighlightUIElementAction _windowType='GameUIViewModel' _elementName='Plus'/>",
         [&] { return isLit("Plus") && Holds() == "dimming"; }},
        {"<DisableHighlightUIElementAction _windowType='GameUIViewModel' _elementName='Plus'/>",
         [&] { return !isLit("Plus") && Holds().empty(); }},
        {"<HighlightUIElementsAction _windowType='GameUIViewModel' _elementNames='Plus; Bolt'/>",
         [&] { return isLit("Plus") && isLit("Bolt"); }},
        {"<DisableCustomHighlightUIElementAction/>", [&] { return Holds().empty(); }},
        {"<SetUIElementsInteractableAction _windowType='GameUIViewModel' _elementNames='Energy; Player' "
         "_onlyElementInteractable='true'/>",
         [&] { return Holds() == "hud" && picture("Player")->Get<CanvasGroup>()->IgnoreParentGroups; }},
        {"<SetUIElementsInteractableAction _windowType='GameUIViewModel' _elementNames='Energy; Player'/>",
         [&] { return Holds().empty() && !picture("Player")->Get<CanvasGroup>()->IgnoreParentGroups; }},
        {"<OverrideSpawnPositionsAction positions='7 4'/>", [&] { return Get<IMapLimiter>().ArePositionsOverriden(); }},
        {"<ClearSpawnPositionsAction/>", [&] { return !Get<IMapLimiter>().ArePositionsOverriden(); }},
        {"<SetEnergyHelpStateAction isActive='true'/>", [&] { return Player.Sees("Energy/Help"); }},
        {"<SetEnergyHelpStateAction/>", [&] { return !Player.Sees("Energy/Help"); }},
        // Without an event, the first action fails, and the others do nothing.
        {"<CheckPelkoShowStageWasReachedAction next='end' onFail='next'/> <DisableLiveOpsControlAction/> "
         "<OpenMainChainWindowAction/> <UpdateAviaryUIAction/> <SetEnergyHelpStateAction isActive='true'/>",
         [&] { return Player.Sees("Energy/Help"); }},
    };
    Load(cases);
    Check(cases);
}

TEST_F(SwitchingActionsTest, ATapOnAnItemDoesWhatTheLessonWants) {
    const std::string find =
        "<FindEntitiesAtPositionAction><entities><E EntityID='Soft_1' Key='e' Position='7 4'/></entities>"
        "</FindEntitiesAtPositionAction>";
    // The override steps name their target by the key that the find step gives it, here e, so find
    // must come first in each list.
    constexpr char kOfIt[] = "entityKey='e' isPersistent='true' fromIndex='true' resetOnCleanup='true'";
    Load(
        Files{{"booster",
               Steps(find + Format("<OpenBoosterHelpWindowOverrideClickAction {0} boosterId='boost_can'/>", kOfIt))},
              {"merge", Steps(find + Format("<OpenMergeHelpWindowOverrideClickAction {0} itemName='Soft' baseValue='1' "
                                            "mergeValue='4'/>",
                                            kOfIt))},
              {"collect", Steps(find + Format("<UseCollectableOverrideClickAction {0}/>", kOfIt))}});
    // The find step looks for Soft_1 on this very cell, so whatever the save has there must go
    // first.
    if (EntityIdAt(Game, {7, 4}) != "none") RemoveEntity(Game, {7, 4});
    PutEntity(Game, {7, 4}, "Soft_1");
    // Starting must not finish the tutorial: the override waits for the tap on the item.
    auto tap = [this](const char* id) {
        Start(id);
        EXPECT_FALSE(IsFinished(id));
        Player.TapCell({7, 4});
        Game.Wait(1);
    };
    tap("booster");
    EXPECT_TRUE(Player.Sees("Pages/boost_can"));
    Player.Tap(Player.Find("BoosterHelp/Panel/Content/Ok"));
    Game.Wait(1);
    EXPECT_TRUE(IsFinished("booster"));
    tap("merge");
    EXPECT_TRUE(Player.Sees("Pages/Soft"));
    Player.Tap(Player.Find("Help/Panel/Content/Next"));
    Game.Wait(1);
    EXPECT_TRUE(IsFinished("merge"));
    // Collecting comes last because it takes the item off the board, while the two tutorials
    // before it tap the same Soft_1.
    tap("collect");
    EXPECT_EQ(EntityIdAt(Game, {7, 4}), "none");
    EXPECT_TRUE(IsFinished("collect"));
}

TEST_F(SwitchingActionsTest, ItemsOfListsGetNamesOfTheirOwn) {
    Load(Files{{"tab", Steps("<RenameShopTabElementAction index='1' defaultName='Caption' newName='Second'/>")},
               {"look", Steps("<RenameDecorationItemElementAction isOpen='true' isActive='true' selfNewName='Worn'/>")},
               {"daily", Steps("<SelectDailyQuestTabAction/>")},
               {"ship", Steps("<PlayShipOpenAnimationAction/>")}});
    // The ship at the end of this test needs the harbor, which the bakery's event opens.
    BuildBakery();
    auto& stall = Open<ResourcesShopPopupViewModel>();
    stall.Init(true);
    Game.Wait(1);
    // The step renames an item of the open window, so the stall is filled and given a second
    // before it runs.
    Start("tab");
    EXPECT_TRUE(stall.Owner().FindBelow("Second"));
    auto& wardrobe = Open<DecorationWindowViewModel>();
    wardrobe.SelectTab("decor_windmill");
    Start("look");
    EXPECT_TRUE(wardrobe.Owner().FindBelow("Worn"));
    auto& quests = Open<QuestsViewModel>();
    quests.SelectTab(1);
    Start("daily");
    Game.Wait(0.3f);
    EXPECT_TRUE(Player.Sees("Daily"));
    Get<HarborService>().OpenShip(Get<HarborService>().Ships().at(0)).Forget();
    Open<HarborViewModel>().UpdateData();
    Start("ship");
    EXPECT_TRUE(IsFinished("ship"));
}

}  // namespace
