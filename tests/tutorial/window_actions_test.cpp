#include "board/chains/entity_chain_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "economy/shops/ui/shop_cards.h"
#include "engine/ui/canvas.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/animals/ui/exchange/aviary_exchange_animal_popup_view_model.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/framework/i_live_opses_service.h"
#include "map/i_entity_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/sections/animals_feed_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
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
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

TEST_F(WindowActionsTest, FeaturesTakeTheStateThatALessonNeeds) {
    auto ship = [this] { return Get<HarborService>().Ships().at(0); };
    auto skipPrice = [this] { return Get<CurrencyService>().GetProcessCompletePrice(3600, false); };
    auto missing = [this] { return Get<CharacterProductService>().GetIngredientsPrice({{"Apple", 3}}).Amount; };
    auto delay = [this] { return Get<GameUIViewModel>().QueueProcessor().Delay; };
    const int usualSkip = 60;
    const Case cases[] = {
        {"<OverrideCompletionPriceAction price='0'/>", [&] { return skipPrice() == 0; }},
        {"<ClearCompletionPriceAction/>", [&] { return skipPrice() > 0 && skipPrice() <= usualSkip; }},
        {"<OverrideIngredientsPriceAction currency='Soft' amount='1'/>", [&] { return missing() == 1; }},
        {"<ClearIngredientsPriceAction/>", [&] { return missing() > 1; }},
        {"<OpenHarborShipAction/>",
         [&] {
             ship()->Cargo[0].Count = 1;
             return ship()->State == ShipState::Loading;
         }},
        {"<OpenHarborShipAction/>", [&] { return ship()->Cargo[0].Count == 1; }},  // nothing is lost
        {"<CheckCargoLoadedAction onFail='next'/> <SetHarborShipTimeAction time='70' state='InProgress'/>",
         [&] { return ship()->State == ShipState::InProgress && ship()->IsActive && ship()->TimeLeft > 68; }},
        {"<LockWindowQueueAction duration='2'/>", [&] { return delay() > 1.9f && delay() <= 2; }},
        {"<SetManufacturingAutoCollectAction/>",
         [this] { return !Get<ManufacturingService>().AutoCollectManufacturing; }},
        {"<SetManufacturingAutoCollectAction autoCollect='true'/>",
         [this] { return Get<ManufacturingService>().AutoCollectManufacturing; }},
    };
    Load(cases);
    BuildBakery();
    Check(cases);
}

TEST_F(WindowActionsTest, EachOpensItsWindow) {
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
             if (!IsOpen("ClickWindow")) return false;
             Player.Tap({100, 300});
             return !IsOpen("ClickWindow");
         }},
    };
    Load(cases);
    BuildBakery();
    Check(cases);
}

TEST_F(WindowActionsTest, TheStallSellsAtTheLessonsPriceUntilItIsCleared) {
    Load(Files{
        {"cheap", Steps("<OverrideShopItemPriceAction itemId='shop_purse_1' priceID='Soft' priceValue='0'/>"
                        "<RenameShopItemElementAction itemId='shop_purse_1' selfNewName='Purse1' defaultName='OnSale' "
                        "newName='Sale1'/>")},
        {"usual", Steps("<ClearOverrideShopItemPriceAction itemId='shop_purse_1'/>")},
        {"tab", Steps("<CheckShopTabSelectedAction index='0'/>" + Say("yes", ""))},
        {"other", Steps("<CheckShopTabSelectedAction index='1'/>" + Say("no", ""))},
        {"lost", Steps("<OverrideShopItemPriceAction itemId='shop_tea' priceID='Soft'/>")},
    });
    auto& stall = Open<ResourcesShopPopupViewModel>();
    stall.Init(true);
    Game.Wait(1);
    auto shown = [&] { return *stall.GetItem("shop_purse_1")->CurrencyValue; };
    auto price = [this] {
        auto& shop = Get<ResourcesShopService>();
        return shop.GetItemPrice(*shop.GetItemData("shop_purse_1")).Amount;
    };
    const int usual = price();
    Start("cheap");
    EXPECT_EQ(std::pair(shown(), price()), std::pair(0, 0));
    EXPECT_EQ(stall.GetItem("shop_purse_1")->Owner().Name, "Purse1");
    EXPECT_TRUE(stall.Owner().FindBelow("Purse1")->FindByPath("Sale1"));
    Start("usual");
    EXPECT_EQ(std::pair(shown(), price()), std::pair(usual, usual));
    Start("tab");
    Start("other");
    EXPECT_EQ(Story(), "yes_");
    // The card of another tab isn't there: the step waits, and the price stays.
    Start("lost");
    EXPECT_TRUE(Reported("Can't find item view with index shop_tea"));
    EXPECT_FALSE(IsFinished("lost"));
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
    auto closesAfter = [this](const char* id) {
        Open<MergeHelpViewModel>();
        Start(id);
        Game.Wait(0.6f);
        EXPECT_TRUE(IsFinished(id)) << id;
        Player.Tap(Player.Find("MergeHelp/Panel/Content/Ok"));
        Game.Wait(0.5f);
        return !Player.Sees("MergeHelp");
    };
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
    window.Owner().FindBelow("Ok")->Get<Button>()->Clicked.Add([&heard] { ++heard; });
    Start("T");
    Player.Tap(Player.Find("MergeHelp/Panel/Content/Ok"));
    Game.Wait(0.5f);
    EXPECT_EQ(heard, 0);
    EXPECT_FALSE(Player.Sees("MergeHelp"));
}

TEST_F(WindowActionsTest, AHighlightedPictureStandsOverTheDimmingUntilItIsTakenBack) {
    constexpr char kLight[] = "<{0}HighlightUIElementAction _windowType='MergeHelpViewModel' _elementName='Ok'/>";
    Load(Files{{"on", Steps(Format(kLight, ""))}, {"off", Steps(Format(kLight, "Disable"))}});
    auto& window = Open<MergeHelpViewModel>();
    Start("on");
    Game.Wait(0.5f);
    EXPECT_TRUE(Get<TutorialHelper>().UIForeground().IsActive());
    EXPECT_GT(window.Owner().FindBelow("Ok")->Get<Canvas>()->SortingOrder,
              Get<TutorialHelper>().UIForeground().SortingOrder());
    Start("off");
    Game.Wait(0.5f);
    EXPECT_EQ(Holds(), "");
}

TEST_F(WindowActionsTest, TheWorkroomAndTheHarborTakeOnlyTheListedOnes) {
    Load(Files{
        {"second", Steps("<SetManufacturingAvailableItemsClickAction indices='1'/>"
                         "<SetManufacturingAvailableItemsDragAction indices='1'/>"
                         "<SetManufacturingAvailableItemsLongClickAction indices='1'/>"
                         "<SetHarborAvailableItemsClickAction indices='1'/>"
                         "<RenameManufacturingAvailableItemAction itemIndex='0' selfNewName='First'/>"
                         "<RenameHarborCargoElementAction cargoIndex='1' selfNewName='Second'/>")},
        {"all", Steps("<ResetManufacturingAvailableItemsClickAction/> <ResetManufacturingAvailableItemsDragAction/>"
                      "<ResetManufacturingAvailableItemsLongClickAction/> <ResetHarborAvailableItemsClickAction/>")},
        {"far", Steps("<RenameHarborShipElementAction shipIndex='-1' selfNewName='x'/>"
                      "<RenameManufacturingQueueItemAction itemIndex='99' selfNewName='x'/>")},
    });
    BuildBakery();
    Get<HarborService>().OpenShip(Get<HarborService>().Ships().at(0)).Forget();
    Open<HarborViewModel>().UpdateData();
    auto& workroom = Open<ManufacturingPopupViewModel>();
    workroom.Init(Get<IEntityMap>().GetEntityOnCell({7, 16}), false);
    Game.Wait(0.5f);

    IManufacturingPopupLocker& goods = workroom.PopupLocker();
    const AvailableItemViewModel& first = *workroom.AvailableItems().at(0);
    HarborOrderPanelViewModel& ships = *Window<HarborViewModel>().OrderPanel;
    const auto& slots = ships.SpawnedShips.at(0)->CargoList;
    auto answers = [&] {
        return Format("{0}{1}{2} {3}{4}", goods.CanClickItem(first), goods.CanDragItem(first),
                      goods.CanLongClickItem(first), ships.PopupLocker.CanClickCargo(*slots.at(0)),
                      ships.PopupLocker.CanClickCargo(*slots.at(1)));
    };
    const std::string free = answers();
    Start("second");
    EXPECT_NE(answers(), free);
    EXPECT_EQ(first.Owner().Name + slots.at(1)->Owner().Name, "FirstSecond");
    Start("all");
    EXPECT_EQ(answers(), free);
    Start("far");
    EXPECT_TRUE(IsFinished("far"));
    EXPECT_TRUE(Reported("Can't find ship with index -1. Max: "));
}

TEST_F(WindowActionsTest, GuidedStepsCountWhatThePlayerDoesAlsoOverARestart) {
    Load(Files{{"feed", Steps("<AddCustomDataAction> <data> <At key='n'>0</At> </data> </AddCustomDataAction>"
                              "<ControlAnimalsFeedAction animalKey='a' countKey='none'/>")},
               {"collect", Steps("<ControlEntitiesCollectionAction stageID='s' entityIDs='Soft_1' targetCounts='2' "
                                 "currentCountKey='count'/>" +
                                 Say("done", ""))}});
    Start("feed");
    EXPECT_TRUE(IsFinished("feed"));
    Game.Errors.clear();

    auto collect = [this](const char* id) {
        EntityPtr item = PutEntity(Game, {7, 4}, id);
        Get<IEventProvider>().Trigger<EntitiesCollectedEvent>(Entities{item, item});
        RemoveEntity(Game, {7, 4});
        Game.Frames(2);
    };
    Start("collect");
    collect("Soft_1");
    collect("berry_1");
    Game.Restart();
    Game.Wait(1);
    EXPECT_EQ(Story(), "");
    collect("Soft_1");
    EXPECT_EQ(Story(), "done_");
}

TEST_F(WindowActionsTest, MarkersPanelsAndQuestsObeyByTheirKeys) {
    constexpr char kHand[] = "<ShowWorldMarkerAction entityPosition='{0}' markerKey='k'/>";
    auto left = [this] { return Get<GameUIViewModel>().AnimationController().LeftPanelsActive(); };
    const std::string hand = Format(kHand, "7 16");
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
    for (const std::string& steps : cases) files[ToText(files.size())] = Steps(steps);
    Load(files);
    for (const auto& [id, steps] : files) {
        if (id == "hide" || id == "show" || id == "quest") continue;
        Start(id);
        Game.Wait(0.5f);
        EXPECT_TRUE(IsFinished(id)) << steps;
        EXPECT_EQ(Holds(), "") << steps;
    }
    Start("hide");
    EXPECT_FALSE(left());
    Start("show");
    EXPECT_TRUE(left());
    Start("quest");
    Game.Wait(6);
    EXPECT_TRUE(Player.Sees("Bush"));
}

TEST_F(WindowActionsTest, TimersAndWorkersAreSetAsALessonNeedsThem) {
    auto timer = [this](Vector2Int cell) -> IUpdatableEntity& {
        return Get<IEntityMap>().GetEntityOnCell(cell)->Get<IUpdatableEntity>();
    };
    Load(Files{{"cook", Steps("<SetCharacterTimeAction characterID='char_bruno' time='40' resetProduct='true'/>")},
               {"wrong", Steps("<SetCharacterTimeAction characterID='flower_1' time='40'/>")},
               {"pen", Steps("<SetAviaryTimeAction aviaryID='aviary_1' time='0'/>")},
               {"home", Steps("<RemoveWorkerAction entityID='SuperWorker'/>")}});
    ClearBoard(Game);
    PutEntity(Game, {6, 6}, "char_bruno");
    PutEntity(Game, {8, 6}, "aviary_1");
    PutEntity(Game, {4, 4}, "flower_1");
    PutEntity(Game, {4, 6}, "SuperWorker");
    PutEntity(Game, {4, 8}, "SuperWorker");
    Start("cook");
    EXPECT_TRUE(timer({6, 6}).IsActive);
    EXPECT_NEAR(timer({6, 6}).TimeLeft, 40, 1);
    Start("wrong");
    EXPECT_TRUE(IsFinished("wrong"));
    EXPECT_TRUE(Reported("Entity with id flower_1 is not character"));
    Start("pen");
    EXPECT_TRUE(IsFinished("pen"));
    Start("home");
    EXPECT_EQ(EntityIdAt(Game, {4, 6}) + EntityIdAt(Game, {4, 8}), "nonenone");
}

TEST_F(WindowActionsTest, AnEventsLessonEndsWithItsEventAndSetsItsMachine) {
    Load(Files{
        {"watch", Steps("<ControlLiveOpsStateAction liveOpsType='DovoredoVaru' onFail='end'/>" + Say("over", ""))},
        {"set",
         Steps("<OverrideDovoredoVaruRewardAction rewardIDs='symbol_cinnamon'/> <SetDovoredoVaruMultiplierAction "
               "multiplier='2'/> <AllowBrindleAutoSpinAction isAllowed='true'/>")}});
    Start("watch");
    EXPECT_TRUE(Reported("Not found active LiveOps of type DovoredoVaru"));
    EXPECT_EQ(Story(), "over_");
    Tutorials().ResetTutorial("watch");

    auto& events = Get<ILiveOpsesService>();
    events.Activate("event_sweets");
    Get<IWallet>().SetCurrency("DovoredoVaruTickets", 100);
    Start("watch");
    Start("set");
    EXPECT_TRUE(IsFinished("set"));
    EXPECT_EQ(Get<IMainEventLessons>().Luck()->Multiplier(), 2);
    EXPECT_FALSE(IsFinished("watch"));
    events.Complete("event_sweets");
    events.Process(LiveOpsProcessMode::Default);
    Game.Wait(1);
    EXPECT_TRUE(IsFinished("watch"));
    EXPECT_TRUE(Reported("info is null")) << "the event's own lesson isn't among the test's";
}

TEST_F(WindowActionsTest, HouseLinesAndTheHudObeyToo) {
    auto bakery = [this] { return Get<IEntityMap>().GetEntityOnCell({7, 16}); };
    auto line = [bakery]() -> ManufacturingComponent& { return bakery()->Get<ManufacturingComponent>(); };
    const Case cases[] = {
        // Both fail while nothing is made, and the step behind their fail link is the last.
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
    Get<UIService>().ShowWindow<ComingSoonPopup>({}, 300);
    Game.Wait(0.5f);
    EXPECT_FALSE(Window<ComingSoonPopup>().Owner().IsActive());
    Game.Wait(0.6f);
    EXPECT_TRUE(Window<ComingSoonPopup>().Owner().IsActive());
}

TEST_F(WindowActionsTest, ARouteRunsInPlaceOfAPopup) {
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

TEST_F(WindowActionsTest, TheMeadowsWindowsObeyAsWell) {
    Load(Files{});
    Author({{"feed", Steps("<SetFeedProgressAction targetProgress='7'/>")},
            {"less", Steps("<SetFeedProgressAction targetProgress='2'/>")},
            {"pen", Steps("<OpenAviaryLockWindowAction aviaryID='aviary_1'/>")},
            {"get", Steps("<RenameReceiveElementAction animalId='none; animal1_3; animal2_3; animal3_3' "
                          "selfNewName='Got'/>")},
            {"swap", Steps("<RenameExchangeElementAction animalId='animal1_5' selfNewName='Given'/>"
                           "<CloseAviaryWindowPanelsAction/>")}},
           "ZooLevel");
    Game.Restart();
    Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
    Game.Wait(3);
    Start("feed");
    Start("less");
    EXPECT_EQ(Get<AnimalsFeedDataProvider>().Data->RewardProgress, 7);
    EXPECT_TRUE(Player.Reads("7/"));
    Start("pen");
    EXPECT_TRUE(IsOpen("AviaryLocked"));
    PutEntity(Game, {6, 8}, "animal1_5");
    Get<EntityChainService>().AddExploredEntity("animal2_3");
    auto& swap = Open<AviaryExchangeAnimalPopupViewModel>();
    swap.Init();
    Start("swap");
    EXPECT_TRUE(IsFinished("swap"));
    Player.Tap(Player.Find("Given"));
    Game.Wait(0.3f);
    Start("get");
    EXPECT_TRUE(swap.Owner().FindBelow("Got"));
}

}  // namespace
