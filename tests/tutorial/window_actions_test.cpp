/*
 * Tests the tutorial steps that open, close, lock, rename and mark things in windows and on the
 * HUD. Two tests run a table of steps with conditions, and the others start named tutorials and
 * then tap, wait or look as a player would. Load brings in the game under test, so whatever a test
 * builds or opens has to come after it.
 */
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "engine/ui/canvas.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "map/i_entity_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "tutorial/window_actions_fixture.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/popups/info_popups.h"
#include "ui/sequence/ui_service.h"
#include "ui/sequence/window_queue_processor.h"
#include "ui/widgets/window_close_button_disabler.h"

using namespace engine;
using namespace game;

namespace {

TEST_F(WindowActionsTest, EachOpensItsWindow) {
    // The cases come in pairs: one opens a window, and the next closes it and checks that it is
    // gone, so their order matters. The last one has no partner, as its window goes away on a tap.
    const Case cases[] = {
        {"<OpenMergeHelpWindowAction itemId='Soft' baseValue='1' mergeValue='4' characterId='Crumb'/>",
         [this] { return IsOpen("Pages/Soft") && Player.Reads("+4"); }},
        {"<CloseWindowAction windowType='TutorialHelpViewModel'/>", [this] { return !IsOpen("Pages/Soft"); }},
        {"<OpenBoosterHelpWindowAction boosterId='boost_can'/>", [this] { return IsOpen("Pages/boost_can"); }},
        {"<CloseWindowAction windowType='TutorialBoostersHelpViewModel'/>",
         [this] { return !IsOpen("Pages/boost_can"); }},
        {"<OpenHarborHelpWindowAction panel='Ship'/>", [this] { return IsOpen("HarborHelp/Panel/Content/Ship"); }},
        {"<CloseWindowAction windowType='HarborHelpViewModel'/>", [this] { return !IsOpen("HarborHelp"); }},
        {"<OpenManufacturingWindowAction houseId='house_bakery'/>",
         [this] { return IsOpen("Room/Machine") && Window<ManufacturingPopupViewModel>().House(); }},
        {"<CloseWindowAction windowType='ManufacturingPopupViewModel'/>", [this] { return !IsOpen("Room/Machine"); }},
        {"<OpenMapTravelWindowAction/> <RenameTravelElementAction mapId='MainLevel' selfNewName='Home'/>",
         [this] { return IsOpen("Home"); }},
        {"<CloseWindowAction windowType='ChangeMapLevelPopupViewModel'/>", [this] { return !IsOpen("Home"); }},
        {"<OpenWindowAction _windowName='TutorialClickWindowViewModel'/>",
         [this] {
             // Without this check a window that never opened would pass as closed.
             if (!IsOpen("ClickWindow")) return false;
             Player.Tap({100, 300});
             return !IsOpen("ClickWindow");
         }},
    };
    Load(cases);
    BuildBakery();
    Check(cases);
}

TEST_F(WindowActionsTest, AWindowAnswersOnlyWhereALessonLetsIt) {
    constexpr char kOnlyOk[] =
        "<SetUIElementInteractableAction _windowType='MergeHelpViewModel' _elementName='{0}' "
        "_onlyElementInteractable='{1}'/>";
    Load(Files{
        {"only text", Steps(Format(kOnlyOk, "Text", "true"))},
        {"only ok", Steps(Format(kOnlyOk, "Ok", "true"))},
        {"locked", Steps("<SetUIWindowInteractableAction windowType='MergeHelpViewModel'/>")},
        {"free", Steps(Format(kOnlyOk, "Ok", "false"))},
        {"blocked", Steps("<SetGameLockStateAction isActive='true'/>")},
        {"unblocked", Steps("<SetGameLockStateAction/> <WaitTimeAction duration='0.5'/>")},
    });
    // The window is opened before the tutorial starts, and Ok is tapped only after 0.6 s, which
    // leaves room for the 0.5 s that "unblocked" waits. A true result means that the tap reached
    // Ok and closed the window.
    auto closesAfter = [this](const char* id) {
        Open<MergeHelpViewModel>();
        Start(id);
        Game.Wait(0.6f);
        EXPECT_TRUE(IsFinished(id)) << id;
        Player.Tap(Player.Find("MergeHelp/Panel/Content/Ok"));
        Game.Wait(0.5f);
        return !Player.Sees("MergeHelp");
    };
    // Keep this order, since a lock outlasts the tutorial that set it. "only ok" moves the
    // permission from Text to Ok, "free" lifts what "locked" did, and "unblocked" lifts what
    // "blocked" did. Run alone, the lifting tutorials would pass without having lifted anything.
    EXPECT_FALSE(closesAfter("only text"));
    EXPECT_TRUE(closesAfter("only ok"));
    EXPECT_FALSE(closesAfter("locked"));
    EXPECT_TRUE(closesAfter("free"));
    EXPECT_FALSE(closesAfter("blocked"));
    EXPECT_TRUE(closesAfter("unblocked"));
}

TEST_F(WindowActionsTest, AButtonKeepsWhatItsTemplateBindsWhenItsOtherListenersGo) {
    Load(Files{{"T", Steps("<ClearButtonClickAction _windowType='MergeHelpViewModel' _buttonName='Ok'/>")}});
    auto& window = Open<MergeHelpViewModel>();
    int heard = 0;
    // This listener is added from code, unlike the template's binding that closes the window. The
    // step must remove the first, so heard stays 0 instead of becoming 1, and leave the second, so
    // the window still closes.
    window.Owner().FindBelow("Ok")->Get<Button>()->Clicked.Add([&heard] { ++heard; });
    Start("T");
    Player.Tap(Player.Find("MergeHelp/Panel/Content/Ok"));
    Game.Wait(0.5f);
    EXPECT_EQ(heard, 0);
    EXPECT_FALSE(Player.Sees("MergeHelp"));
}

TEST_F(WindowActionsTest, AHighlightedPictureStandsOverTheDimmingUntilItIsTakenBack) {
    // An empty {0} gives HighlightUIElementAction, and Disable gives
    // DisableHighlightUIElementAction, so both steps name the same element.
    constexpr char kLight[] = "<{0}HighlightUIElementAction _windowType='MergeHelpViewModel' _elementName='Ok'/>";
    Load(Files{{"on", Steps(Format(kLight, ""))}, {"off", Steps(Format(kLight, "Disable"))}});
    auto& window = Open<MergeHelpViewModel>();
    Start("on");
    Game.Wait(0.5f);
    EXPECT_TRUE(Get<TutorialHelper>().UIForeground().IsActive());
    // An equal order wouldn't do: Ok must be sorted strictly above the dimming to show through it.
    EXPECT_GT(window.Owner().FindBelow("Ok")->Get<Canvas>()->SortingOrder,
              Get<TutorialHelper>().UIForeground().SortingOrder());
    Start("off");
    Game.Wait(0.5f);
    EXPECT_EQ(Holds(), "");
}

TEST_F(WindowActionsTest, MarkersPanelsAndQuestsObeyByTheirKeys) {
    constexpr char kHand[] = "<ShowWorldMarkerAction entityPosition='{0}' markerKey='k'/>";
    auto left = [this] { return Get<GameUIViewModel>().AnimationController().LeftPanelsActive(); };
    const std::string hand = Format(kHand, "7 16");
    // Each list puts up a marker or highlight and takes it down in its own way: by key, by source,
    // by entity, after a delay, or all at once. None may leave a hold behind, which the loop below
    // checks with Holds.
    const std::string cases[] = {
        hand + "<DestroyMarkerFromKeyAction markerKey='k'/>",
        hand + "<DestroyFloatingMarkersAction next='next' onFail='next'/> <HideWorldMarkersAction/>",
        hand + "<HideMarkersFromSourceAction/>",
        "<ShowUIMarkerAction _windowType='GameUIViewModel' _elementName='Energy'/> <HideUIMarkerAction/>",
        hand + "<DestroyMarkerWithDelayAction markerKey='k' delay='0.2'/>",
        hand + "<SetMarkerTimeAction markerKey='k' delay='0.2'/>",
        "<FindEntitiesAtPositionAction><entities><E EntityID='house_bakery' Key='e' Position='7 16'/></entities>"
        "</FindEntitiesAtPositionAction>" +
            hand + "<HideEntityMarkersAction _entityKeys='e' isPersistent='true' fromIndex='true'/>",
        "<ShowUIMarkerAction _windowType='GameUIViewModel' _elementName='Energy' markerKey='k'/>"
        "<OverrideUIMarkerAction orderLayer='960'/> <DestroyUIMarkerFromKeyAction markerKey='k'/>",
        "<ShowDialogAction _dialogID='dlg_T_five'/> <ShowUIMarkerAction _windowType='GameUIViewModel' "
        "_elementName='Energy'/> <CleanHighlightsAction/>",
        "<CustomHighlightUIElementAction windowType='GameUIViewModel' elementName='Energy'/>"
        "<DisableLastCustomHighlightUIElementAction/> <CleanHighlightsAction/>",
    };
    Files files{{"hide", Steps("<HideUIPanelsAction panelsToHide='Left'/>")},
                {"show", Steps("<ShowUIPanelsAction panelsToHide='Left'/>")},
                {"quest", Steps("<AddQuestAction questId='q_01_bush'/> <WaitTimeAction duration='5'/>"
                                "<HighlightQuestElementAction questID='q_01_bush'/> <HighlightQuestElementAction/>"
                                "<RenameQuestElementAction questID='q_01_bush' defaultName='Home' newName='Bush'/>")}};
    // files already has three entries, so the ten lists get the ids 3 to 12 and can't clash with
    // the named ones.
    for (const std::string& steps : cases) files[ToText(files.size())] = Steps(steps);
    Load(files);
    for (const auto& [id, steps] : files) {
        // These three have checks of their own and run after the loop, hide before show, so that
        // show has something to bring back.
        if (id == "hide" || id == "show" || id == "quest") continue;
        Start(id);
        Game.Wait(1.5f);  // the view flies to the hand
        EXPECT_TRUE(IsFinished(id)) << steps;
        EXPECT_EQ(Holds(), "") << steps;
    }
    Start("hide");
    EXPECT_FALSE(left());
    Start("show");
    EXPECT_TRUE(left());
    Start("quest");
    // The tutorial itself waits 5 s before it renames the quest's element from Home to Bush.
    Game.Wait(6);
    EXPECT_TRUE(Player.Sees("Bush"));
}

TEST_F(WindowActionsTest, HouseLinesAndTheHudObeyToo) {
    // Looked up at each call, because the table below is written before Load brings in the game
    // that is tested.
    auto bakery = [this] { return Get<IEntityMap>().GetEntityOnCell({7, 16}); };
    auto line = [bakery]() -> ManufacturingComponent& { return bakery()->Get<ManufacturingComponent>(); };
    // Some conditions also prepare what follows. The first puts goods_bun into the bakery's line
    // for the second case, and both set AutoCollectManufacturing back to true after reading it, so
    // that the second case has to turn it off anew. Further down, the queue is locked by one case
    // and must be free again after the next, and the workers' panel goes away before it comes back
    // with its count at 0.
    const Case cases[] = {
        // Both actions fail while nothing is being made, and the step after their fail link is the last one.
        {"<CheckManufacturingCompleteAction houseId='house_bakery' next='end' onFail='next'/>"
         "<SetManufacturingAutoCollectAction/>",
         [&] {
             line().CompletedGoods = {"goods_bun"};
             return !std::exchange(Get<ManufacturingService>().AutoCollectManufacturing, true);
         }},
        {"<HasCompletedGoodsAction houseId='house_bakery' itemId='goods_bun' next='next' onFail='end'/>"
         "<SetManufacturingAutoCollectAction/>",
         [&] { return !std::exchange(Get<ManufacturingService>().AutoCollectManufacturing, true); }},
        {"<ForceManufacturingIngredientsBuyAction forceBuy='true'/>",
         [&] { return Window<ManufacturingPopupViewModel>().PopupLocker().IsForceBuyIngredients(); }},
        {"<SetWorkerPanelStateAction state='Disabled'/>", [&] { return !Player.Sees("Workers"); }},
        {"<SetWorkerPanelStateAction state='ActiveAndResetCount'/>", [&] { return Player.Reads("0/"); }},
        {"<SetWindowQueueStateAction isLocked='true'/>",
         [&] { return Get<GameUIViewModel>().QueueProcessor().IsLocked; }},
        {"<LockWindowQueueAction autoUnlock='true'/>",
         [&] { return !Get<GameUIViewModel>().QueueProcessor().IsLocked; }},
        {"<OverrideCanvasSortingAction _windowType='GameUIViewModel' _elementName='Energy' _sortingOrder='77'/>",
         [&] { return Get<GameUIViewModel>().Owner().FindBelow("Energy")->Get<Canvas>()->SortingOrder == 77; }},
        {"<SetWindowCloseLockerAction windowType='TutorialHelpViewModel' isInteractable='true'/>",
         [&] { return *Window<TutorialHelpViewModel>().CloseButtonDisabler().CanClose; }},
        {"<SetUIScrollInteractableAction windowType='ResourcesShopPopupViewModel' "
         "elementPath='Panel/Content/Wares' horizontal='true'/>",
         [&] {
             // The step names horizontal alone, so the list must scroll sideways and not up and
             // down.
             auto* scroll =
                 Window<ResourcesShopPopupViewModel>().Owner().FindByPath("Panel/Content/Wares")->Get<ScrollView>();
             return scroll && scroll->Horizontal && !scroll->Vertical;
         }},
        {"<OverrideCompletionPriceAction price='3'/> <RefreshResourcesShopItemsAction/> <ClearCompletionPriceAction/>",
         [&] { return Get<ResourcesShopService>().StockNumber() > 0; }},
    };
    Load(cases);
    BuildBakery();
    Game.Wait(0.5f);
    Check(cases);
}

TEST_F(WindowActionsTest, AutomaticWindowsPassTheMainTutorialWhenALessonLetsThem) {
    Load(Files{{"T", Steps("<SetAsMainTutorialAction/> <WaitTimeAction duration='1'/> <AllowWindowsQueuePriorities "
                           "priorities='300'/> <WaitTimeAction duration='1'/>")}});
    Start("T");
    Game.Wait(0.3f);
    // In seconds from the start, the popup is asked for at about 0.3 with priority 300. At 0.8 the
    // first wait of 1 still runs, so the popup must be held back. At 1.4 the step that allows 300
    // has run, while the second wait keeps the tutorial going until about 2. The popup therefore
    // shows during the main tutorial, not because it has ended.
    Get<UIService>().ShowWindow<ComingSoonPopup>({}, 300);
    Game.Wait(0.5f);
    EXPECT_FALSE(Window<ComingSoonPopup>().Owner().IsActive());
    Game.Wait(0.6f);
    EXPECT_TRUE(Window<ComingSoonPopup>().Owner().IsActive());
}

TEST_F(WindowActionsTest, ARouteRunsInPlaceOfAPopup) {
    // The first step gives the bakery the key e, and the second ties the route to a tap on the
    // entity with that key, so the window named by the command opens instead of the bakery's own.
    Load(
        Files{{"T", Steps("<FindEntitiesAtPositionAction><entities><E EntityID='house_bakery' Key='e' Position='7 16'/>"
                          "</entities></FindEntitiesAtPositionAction> <CommandOverrideClickAction entityKey='e' "
                          "isPersistent='true' fromIndex='true' resetOnCleanup='true' "
                          "command='UI/OpenBigMergeWindow'/>")}});
    Start("T");
    Player.TapCell({7, 16});
    Game.Wait(0.5f);
    EXPECT_TRUE(Player.Sees("BigMergeHelp"));
    EXPECT_TRUE(IsFinished());
}

}  // namespace
