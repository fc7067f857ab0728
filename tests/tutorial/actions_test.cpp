/*
 * Runs tutorial steps, written as small pieces of XML, in a loaded game and checks what they wait
 * for, change and report. A test authors tutorials under ids, loads the game, starts one and then
 * plays the player's part with taps, drags or raised events, letting frames pass where a step
 * needs them. Steps hand entities on by key: a search saves an index, and later steps look it up,
 * so the search has to come first. Where a test has a table, its cases run in turn in one game and
 * inherit the state that earlier ones left.
 */
#include "board/input/limiters.h"
#include "board/moving/move_limiter.h"
#include "controllers/i_area_click_limiter.h"
#include "engine/scene/scenes.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/dimmer.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/production_events.h"
#include "map/camera/camera_root.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "save/sections/harbor_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/map_stage.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial/tutorial_fixture.h"
#include "ui/popups/info_popups.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// The helpers name things by cell or key, because entity indices are known only after the game has
// loaded.
class ActionsTest : public TutorialTest {
protected:
    // A step that saves the index of the nearest such entity under the key "k".
    static std::string Find(std::string_view id, std::string_view cell) {
        return Format(
            "<FindEntitiesAtPositionAction><entities><E EntityID='{0}' Key='k' "
            "Position='{1}'/></entities></FindEntitiesAtPositionAction>",
            id, cell);
    }
    EntityPtr At(Vector2Int cell) { return Get<IEntityMap>().GetEntityOnCell(cell); }
    // Reads what a search has saved in the tutorial "T", so it serves tests whose steps run under
    // that id.
    int Datum(std::string_view key) { return Get<StageData>().GetData("T", key, true).Number().value(); }
    template <class E>
    std::function<void()> Raise(Vector2Int cell) {
        // The entity is looked up when the function runs, not when it is made. The table of cases
        // is filled before the game loads, when there is no entity to find yet.
        return [this, cell] { Get<IEventProvider>().Trigger<E>(At(cell)); };
    }
};

// Makes a step read its key as an entity index from the persistent data, which is where Find has
// put it.
constexpr char kByIndex[] = "isPersistent='true' fromIndex='true'";
// Waits for a level that is not loaded in these tests, so the tutorial stays unfinished and its
// data and effects can still be looked at.
constexpr char kHold[] = "<WaitLevelLoadedAction levelID='never'/>";

TEST_F(ActionsTest, EachWaitPassesOverWhatIsNearAndEndsWithItsOwnEvent) {
    struct Case {
        // Steps is the body of one tutorial. Miss does something close to the awaited event and
        // must leave the step waiting; Hit must end it.
        std::string Steps;
        std::function<void()> Miss, Hit;
    };
    const std::string bush = Find("bush_berry_1_1", "6 4");
    // The search runs at the start of each keyed case, so the wait doesn't depend on an index that
    // another tutorial saved.
    auto keyed = [&](const char* kind) { return bush + Format("<{0} entityKey='k' {1}/>", kind, kByIndex); };
    auto tap = [this](Vector2Int cell) { return [this, cell] { Player.TapCell(cell); }; };
    auto upgraded = [this](const char* id) {
        // Puts a new aviary on the board for each event, so the wait has to compare the id of the
        // entity that the event carries.
        return [=, this] { Get<IEventProvider>().Trigger<AviaryUpgradedEvent>(PutEntity(Game, {7, 6}, id)); };
    };
    auto set = [this](const char* id, int amount) { return [=, this] { SetCurrency(Game, id, amount); }; };
    // For steps without a near miss: here the time that passes afterwards must not end the wait by
    // itself.
    auto nothing = [] {};
    // The order matters. The tap that ends the third case selects the bush and brings up the "Use"
    // button for the fourth; the next two cases wait for the same bush and then tap it. The
    // amounts sit on both sides of a border: 499 is too little for 500, and an energy of 5 isn't
    // yet below the threshold 5, while 4 is. In the last case "MergeH" is enough to match the
    // window MergeHelpViewModel, and one tap on "Ok" has to satisfy both the button wait and the
    // closing wait.
    const Case cases[] = {
        {keyed("WaitForHousePartAddedAction"), Raise<HousePartBuiltEvent>({5, 9}), Raise<HousePartBuiltEvent>({6, 4})},
        {"<WaitForEntityClickAction position='5 9'/>", tap({4, 9}), tap({5, 9})},
        {bush + "<WaitForEntityClickByKeyAction _keys='k' _isPersistent='true' _fromIndex='true'/>",
         [this] { Player.Tap({5, 400}); }, tap({6, 4})},
        {keyed("WaitForSourceUseByKeyAction"), nothing, [this] { Player.Tap(Player.Find("Use")); }},
        {keyed("WaitForUpdatableAction"), nothing, [this] { Game.Wait(4); }},
        {keyed("WaitForSourceFinishedByKeyAction"), nothing, tap({6, 4})},
        {"<WaitForMovementAction/>", nothing, [this] { Player.DragCell({9, 9}, {8, 9}); }},
        {"<WaitForCollectionOpenedAction id='chest_1'/>", nothing, tap({6, 8})},
        {"<WaitForResourcesAmountAction resourceID='Hard' amount='500'/>", set("Hard", 499), set("Hard", 500)},
        {"<WaitForEnergyDropAction threshold='5'/>", set("MainEnergy", 5), set("MainEnergy", 4)},
        {"<WaitForEntityExistsAction entityID='flower_6'/>", nothing, [this] { PutEntity(Game, {9, 9}, "flower_6"); }},
        {"<WaitAreaUnlockAction index='3'/>", [this] { UnlockArea(Game, 2); }, [this] { UnlockArea(Game, 3); }},
        {"<WaitForAnimalFeedAction/>", nothing, Raise<AnimalFedEvent>({9, 9})},
        {"<WaitAviaryUpgradeFinishedAction id='aviary_1'/>", upgraded("aviary_2"), upgraded("aviary_1")},
        {R"(<OpenWindowAction _windowName="MergeHelpViewModel"/> <WaitWindowOpenedAction _windowName="MergeH"/>
            <WaitForButtonClickAction _windowType="MergeHelpViewModel" _buttonName="Ok"/> <WaitWindowClosedAction _windowName="MergeHelpViewModel"/>)",
         nothing, [this] { Player.Tap(Player.Find("Ok")); }},
    };
    Files files;
    // The id is made from the size before the entry is added, so the first case gets "0" and
    // ToText(i) finds case i again.
    for (const Case& each : cases) files[ToText(files.size())] = Steps(each.Steps);
    Author(files);
    Game.Load();
    Game.Wait(1);
    for (size_t i = 0; i < std::size(cases); ++i) {
        SCOPED_TRACE(cases[i].Steps);
        Start(ToText(i));
        cases[i].Miss();
        // Gives a wrongly ending step the time to do so; without the wait the next check could
        // pass too early.
        Game.Wait(0.6f);
        EXPECT_FALSE(IsFinished(ToText(i)));
        cases[i].Hit();
        Game.Wait(0.6f);
        EXPECT_TRUE(IsFinished(ToText(i)));
    }
}

TEST_F(ActionsTest, AMissingTargetIsReportedAndHoldsOnlyTheStepsThatNeedIt) {
    // The second value is a part of the expected message. The third tells how the tutorial goes
    // on: true means that the step is passed over and the tutorial ends, false that it keeps
    // waiting. None of these tutorials runs a search, so the key 'k' leads to nothing.
    const std::tuple<std::string, std::string, bool> cases[] = {
        {Format("<WaitForSourceUseByKeyAction entityKey='k' {0}/>", kByIndex), "Can't find entity with key k", true},
        {"<MoveCameraToEntityAction key='k'/>", "can't find entity to move camera", true},
        {"<MoveCameraToLevelObjectAction key='k'/>", "can't find entity to move camera", true},
        {"<ShowWorldMarkerAction entityPosition='7 4'/>", "not found entity at (7, 4)", true},
        {"<ShowAreaMarkerAction index='99'/>", "Area with index 99 not found", true},
        {"<SpawnRewardObjectMarkersAction itemId='x'/>", "reward object with item x", true},
        {"<ShowUIMarkerAction _windowType='GameUIViewModel' _elementPath='a/b'/>", "Can't find parent for marker",
         true},
        {"<ShowUIMarkerAction _windowType='Nobody'/>", "Can't find window <color=yellow>Nobody", false},
        {"<WaitWindowClosedAction _windowName='Nobody'/>", "window of type Nobody", false},
        {"<WaitForButtonClickAction _windowType='GameUIViewModel' _buttonName='x'/>", "Can't find button", false},
        {"<ShowEntityViewAction _entityID='flower_1' _targetPosition='99 99'/>", "outside the map", true},
        {"<ShowQuestDialogAction dialogID='x'/>", "no dialogue", true},
        {"<DeactivateEntityAction position='7 4'/>", "Can't find entity at (7, 4)", true},
        {"<WaitForShipTimerAction shipIndex='-1'/>", "ship with index -1", true},
        {"<UpdateShipViewAction/>", "ship with index 0. Max: 0", true},
        {"<SwapFeedAnimalAction index='-1'/>", "swap animal at index -1", true},
        {"<AddResourcesToAviaryRepairAction aviaryKey='k'/>", "Can't find entity with key k", true},
        {"<AddPelkoShowProgressAction/>", "no show event", true},
        {"<FindAirShipFromKeyAction/>", "can't find airship", false},
        {"<SetAutoCollectableStateAction/>", "no such state", true},
        {"<CustomHighlightUIElementAction windowType='GameUIViewModel' elementName='Energy' maskType='SquareRounded'/>",
         "visualType", true},
    };
    Files files;
    for (const auto& each : cases) files[ToText(files.size())] = Steps(std::get<0>(each));
    Author(files);
    Game.Load();
    for (size_t i = 0; i < std::size(cases); ++i) {
        const auto& [steps, error, finishes] = cases[i];
        Start(ToText(i));
        // No frame passes between Start and these checks, so the step must report and be passed
        // over within Start itself.
        EXPECT_TRUE(Reported(error)) << steps;
        EXPECT_EQ(IsFinished(ToText(i)), finishes) << steps;
    }
    // Several of the tutorials are still waiting here, and none of them may have left the player's
    // input locked.
    EXPECT_EQ(Holds(), "");
}

// An action that throws would stop the systems after the tutorials, also the one that saves.
TEST_F(ActionsTest, NoKindThrowsWithItsFieldsLeftOut) {
    // These five kinds are exempt and get no tutorial at all; each other kind of the catalogue is
    // run as a bare element without attributes.
    const std::set<std::string_view> needValues{"CreateEntityAction", "LoadLevelAction", "ShowDialogAction",
                                                "ShowEntityViewAction", "AddCurrencyAction"};
    Files files;
    for (const ActionKind* kind : AllActionKinds()) {
        if (!needValues.contains(kind->Name)) files[std::string(kind->Name)] = Steps(Format("<{0}/>", kind->Name));
    }
    Author(files);
    Game.Load();
    for (const auto& [id, text] : files) {
        // The hook lives for one turn of the loop, so an exception is charged to the kind that was
        // running. Ordinary errors pass through it.
        LogHook hook([&id = id](const LogEntry& entry) {
            EXPECT_NE(entry.Kind, LogKind::Exception) << id << ": " << entry.Text;
        });
        Start(id);
        // Many kinds wait without end when nothing is set. The reset stops them, so they don't run
        // on beside the next kind.
        Tutorials().ResetTutorial(id);
    }
    // Steps without values may well report errors, and this test minds only exceptions, so the
    // collected errors are dropped.
    Game.Errors.clear();
}

TEST_F(ActionsTest, SearchesNumberWhatTheyFindNearestFirstAndSeeLockedOnesOnlyWhenAsked) {
    // One key can stand for several finds: the nearest takes the bare key, the following ones get
    // _1, _2 and so on. The hold at the end keeps the tutorial running while its data is read.
    Play(Find("flower_1", "9 9") + R"(
        <FindEntitiesIndicesAction includeLocked="true"> <entities> <E EntityID="flower_1" Key="all"/> </entities> </FindEntitiesIndicesAction>
        <FindLastEntityOfTypeAction> <keyPair EntityType="Collection" Key="chest"/> </FindLastEntityOfTypeAction>)" +
         kHold);
    // Seen from (9, 9) the squared distances are 25 to (9, 4), 41 to (4, 5) and 50 to (4, 4),
    // which gives the order k, k_1, k_2.
    EXPECT_EQ(Datum("k"), At({9, 4})->Index);
    EXPECT_EQ(Datum("k_1"), At({4, 5})->Index);
    EXPECT_EQ(Datum("k_2"), At({4, 4})->Index);
    EXPECT_EQ(Datum("chest"), At({6, 8})->Index);
    // The plain search stops at three open flowers, so a fourth number must not exist.
    EXPECT_FALSE(Get<StageData>().HasData("T", "k_3", true));
    // The numbers run all, all_1, all_2, all_3, so all_3 exists exactly when there are more than
    // three flowers, locked ones included.
    EXPECT_EQ(Get<StageData>().HasData("T", "all_3", true),
              std::ranges::count(Get<GameState>().Entities, "flower_1", &GameEntity::Id) > 3);
}

TEST_F(ActionsTest, KeyedKindsTakeTheirValuesFromTheIslandsSettings) {
    // The settings have to be written before Play, which loads the game's content. The key "item"
    // stands here twice, but the search below has to bind "k" to a single entity.
    Content.Write("settings/TutorialLevelGroupSettings/Isle.xml", R"(<TutorialLevelGroupSettings LevelID="Isle">
        <EntityIDs> <E Key="item" EntityID="well_wish_1"/> <E Key="item" EntityID="flower_1"/> </EntityIDs>
        <CameraPositions> <E Key="view" Position="18 3 0" Zoom="12"/> </CameraPositions>
        <SmallDialogues> <E Key="line" DialogueID="dlg_q_01_merge" DialogueIndex="2"/> </SmallDialogues> </TutorialLevelGroupSettings>)");
    // The short wait at the start is needed: it keeps the keyed steps back until the test has
    // handed over the group settings below.
    Play(R"(<WaitTimeAction duration="0.1"/> <LockInputAction/>
        <FindEntitiesIndicesFromKeyAction> <keys> <K EntityElementKey="lost" EntityBindKey="j"/> <K EntityElementKey="item" EntityBindKey="k"/> </keys> </FindEntitiesIndicesFromKeyAction>
        <MoveCameraFromKeyAction targetDataKey="view"/> <ShowDialogFromKeyAction dialogKey="line"/> <ShowNextReplicaAction/>)" +
         std::string(kHold));
    Tutorials().SetGroupSettings(&Get<TutorialCatalogue>().Group("Isle"));
    Game.Wait(2);
    EXPECT_TRUE(Reported("EntityIDTutorialElement with key lost"));
    // "lost" stands before "item" in the same step, so a key without an entry is reported and
    // doesn't stop the search for the next.
    EXPECT_EQ(Datum("k"), At({9, 6})->Index);
    // Only the plane of the map is compared; the camera's depth is left out.
    EXPECT_LT(Vector2::Distance(Get<CameraRoot>().Owner().Position().XY(), {18, 3}), 0.1f);
    EXPECT_TRUE(Player.Reads("Item one"));
}

TEST_F(ActionsTest, EmptyListsLockAllOrFreeAllByKindAndOneUnlockLiftsTwoLocks) {
    // The pauses cut the steps into three stages of one second, which the waits of 1.2 s below hit
    // one after the other: at 0, 1.2 and 2.4 s.
    constexpr char kPause[] = "<WaitTimeAction duration='1'/>";
    Play(Format(
        "<LockInputAction/><LockInputAction lockGameUI='true'/>{0}<SetClickPositionsAction/><SetClickAreasAction/>{1}"
        "<SetMoveBlockersFromKeyAction initialPositions='k'/>{0}<UnlockInputAction/>",
        kPause, Find("chest_1", "6 8")));
    // Stage one: both locks are on. The second lock, with lockGameUI, accounts for the "hud" at
    // the end of the list.
    EXPECT_EQ(Holds(), "taps areas drags camera gifts floatings hud");
    // The input lock holds back areas without changing the area limiter, which still says yes.
    EXPECT_TRUE(Get<IAreaClickLimiter>().CanClickArea(0));
    Game.Wait(1.2f);
    // Stage two: an empty list of click positions has freed the taps, while an empty list of click
    // areas closes each area. The same empty list thus means opposite things for the two kinds.
    EXPECT_EQ(Holds(), "areas drags camera gifts floatings hud");
    EXPECT_FALSE(Get<IAreaClickLimiter>().CanClickArea(0));
    // The blockers name the chest's cell as the place to start from and give no targets, so the
    // chest may be moved and a cell such as (5, 5) may receive it.
    EXPECT_TRUE(Get<IMoveLimiter>().InitialPositionAllowed({6, 8}) &&
                Get<IMoveLimiter>().TargetPositionAllowed({5, 5}));
    Game.Wait(1.2f);
    // Stage three: a single unlock has lifted both locks and the click and move limits with them.
    EXPECT_EQ(Holds(), "");
    const Vector3 before = Get<CameraRoot>().Owner().Position();
    // Holds could be empty while the camera is still stuck, so a real drag over the map has to
    // move it.
    Player.Drag({270, 150}, {400, 200});
    EXPECT_NE(Get<CameraRoot>().Owner().Position(), before);
}

TEST_F(ActionsTest, AnOverrideOutlivesItsActionAndAResetUntilItIsCleared) {
    Author({{"T", Steps(Find("bush_berry_1_1", "6 4") +
                        Format("<OpenWindowOverrideClickAction windowName='ComingSoonPopup' entityKey='k' {0}/>",
                               kByIndex))},
            {"clear", Steps("<ResetClickOverrideAction/>")}});
    Game.Load();
    Game.Wait(1);
    Start("T");
    // The reset comes while the override step is still waiting. The tutorial is dropped, but the
    // override has to stay in force.
    Tutorials().ResetTutorial("T");
    // Closes the window again and waits, so each call starts without an open window and the result
    // belongs to its own tap alone.
    auto opensWindow = [this](Vector2Int cell) {
        Player.TapCell(cell);
        auto& window = Get<IUiManager>().InstanceOf<ComingSoonPopup>();
        const bool isOpen = window.Owner().IsActive();
        window.HandleClose();
        Game.Wait(0.5f);
        return isOpen;
    };
    EXPECT_TRUE(opensWindow({6, 4}));
    // The second tap shows that the override isn't used up by the first.
    EXPECT_TRUE(opensWindow({6, 4}));
    EXPECT_FALSE(opensWindow({9, 9}));
    EXPECT_FALSE(IsFinished()) << "a dropped copy tells nobody";
    Start("clear");
    EXPECT_FALSE(opensWindow({6, 4}));
}

TEST_F(ActionsTest, GrantsAndChangesReachTheGame) {
    Author(
        {{"T",
          Steps(
              R"(<AddCurrencyAction currencyId="Experience" currencyAmount="3"/> <CreateEntityAction id="flower_3" position="7 4"/>
        <DeactivateEntityAction position="4 4"/> <ChangeHarborCargoElementAction cargoId="berry_2" cargoCount="4"/>
        <WaitForShipStateAction expectedState="Loading"/>)")}});
    Game.Load();
    // The ship has one empty cargo slot, because the cargo step names no index and the test
    // expects slot 0 to change. The test keeps its own pointer to see the changes and to move the
    // ship on later.
    auto ship = std::make_shared<HarborShipData>(HarborShipData{.Cargo = {{}}});
    // Has to follow Load, which would otherwise supply the harbor's data, and precede Start, since
    // the cargo step needs the ship at once.
    Get<HarborDataProvider>().Data.GetOrCreate().HarborShips = {ship};
    Start("T");
    EXPECT_EQ(Get<MapLevelDataProvider>().Data->Experience, 3);
    EXPECT_EQ(EntityIdAt(Game, {7, 4}), "flower_3");
    EXPECT_FALSE(At({4, 4})->IsActive);
    EXPECT_EQ(Format("{0} {1}", ship->Cargo[0].ProductID, ship->Cargo[0].Capacity), "berry_2 4");
    // The four changes are done within Start, and the tutorial now stands at the wait for the
    // ship.
    EXPECT_FALSE(IsFinished());
    // The state is set before the event is raised, so a listener that looks at the ship finds it
    // loading.
    ship->State = ShipState::Loading;
    Get<IEventProvider>().Trigger<ShipStateChangedEvent>(*ship);
    Game.Frames(1);
    EXPECT_TRUE(IsFinished());
}

TEST_F(ActionsTest, TheDimmingIsOpenOverItsElementOnly) {
    Play(R"(<CustomHighlightUIElementAction windowType="GameUIViewModel" elementName="Energy" scale="0.5 0.5"/>
            <WaitTimeAction duration="1"/> <DisableCustomHighlightUIElementAction/>)");
    // Half of the one-second wait: the highlight is still on.
    Game.Wait(0.5f);
    Object& sheet = Get<TutorialHelper>().UIForeground().Sheet();
    const Vector2 middle = Player.Find("Energy");
    EXPECT_TRUE(sheet.Get<Dimmer>()->HasHoleAt(middle));
    // The scale of 0.5 shrinks the opening, so a point 40 units off the middle is already covered.
    EXPECT_FALSE(sheet.Get<Dimmer>()->HasHoleAt(middle - Vector2{0, 40}));
    // On an open board this tap selects the bush and shows "Use". The dimming has to swallow it.
    Player.TapCell({6, 4});
    EXPECT_FALSE(Player.Sees("Use"));
    Game.Wait(1);
    EXPECT_FALSE(sheet.IsActive());
}

TEST_F(ActionsTest, TheHandRestsWhileThePlayerDragsAndAnIconIsDraggedThroughAWindowToo) {
    Play(
        R"(<ShowEntityViewAction _entityID="flower_1" _initialPosition="9 4" _targetPosition="4 5"/> <WaitForMergeAction/>)");
    auto& helper = Get<TutorialHelper>();
    // Carry leaves the finger down, so the drag is still going on when the hand is checked; Up
    // below ends it. The item is dropped away from the shown target, so the merge wait goes on and
    // the hand has to return.
    Player.Carry({9, 4}, {8, 4});
    EXPECT_FALSE(helper.FakeView->Owner().IsActive());
    Player.Up();
    Game.Frames(2);
    EXPECT_TRUE(helper.FakeView->Owner().IsActive());

    Object& window = Get<IUiManager>().ShowInstanceAsync<MergeHelpViewModel>().Result()->Owner();
    Game.Wait(1);
    const Vector3 target = window.FindBelow("Ok")->Position();
    // The icon travels from the title to the button inside an open window, so its movement must
    // not be halted by the window.
    TutorialUIView& icon = helper.SpawnUIView(window, window.FindBelow("Title")->Position(), target, "items/berry_1");
    Game.Wait(2);
    EXPECT_LT(Vector3::Distance(icon.Owner().Position(), target), 0.01f);
}

// The player is led to more distant targets in several drags.
TEST_F(ActionsTest, ALessonInADragTakesOnlyATargetThatIsSeenWithTheThing) {
    // When the drop search finds nothing suitable, "target" has no data and the check jumps to
    // "far". Otherwise the step after it speaks, and both branches then end the tutorial, so one
    // round tells exactly one word.
    Author(
        {{"T",
          Steps(
              R"(<FindEntitiesIndicesAction> <entities> <E EntityID="SuperWorker" Key="item"/> </entities> </FindEntitiesIndicesAction>
                      <FindDropTargetAction entityKey="item" targetKey="target"/>
                      <HasCustomDataAction failOnMissingData="true" onFail="far"> <data> <At key="target"/> </data> </HasCustomDataAction>)" +
              Say("near", "onFail='end' next='end'") + Say("far", "name='far' onFail='end' next='end'"))}});
    Game.Load();
    ClearBoard(Game);
    PutEntity(Game, {4, 4}, "SuperWorker");
    // The far bakery stays on the board in the second round, so the search has to choose the near
    // one out of two. Seen from (4, 4), (9, 8) is out of reach for one drag and (5, 6) isn't.
    for (const Vector2Int work : {Vector2Int{9, 8}, Vector2Int{5, 6}}) {
        PutEntity(Game, work, "house_bakery_3");
        Start("T");
        Game.Frames(3);
        Tutorials().ResetTutorial("T");
    }
    EXPECT_EQ(Story(), "far_ near_");
}

TEST_F(ActionsTest, AShownDragBeginsWhereAFingerTakesTheItem) {
    Play(kHold);
    const EntityPtr item = PutEntity(Game, {7, 5}, "char_minna");
    PutEntity(Game, {6, 6}, "char_bruno");  // covers everything except her head
    Game.Frames(2);
    Get<TutorialHelper>().ShowTempDrag(*item, {4, 5});
    const auto* hand = Scenes::Current().AllComponents<TutorialEntityView>().front();
    // The grip is the offset from the view's position to the point where the finger takes hold.
    const Vector3 tip = hand->DefaultPosition() + hand->Grip();
    // Asks the same service that turns a point into a cell for selection. A hand aimed at the
    // middle of the item would hit the character in front of it.
    EXPECT_EQ(Get<SelectionService>().GetCellPositionFromWorld(tip, true).Cell, item->Position());
}

TEST_F(ActionsTest, ADragThatIsShownForAMomentGivesWayToTheNextAndEndsOnceItIsDone) {
    Play(kHold);
    // Looks through the scene anew at each call, because views come and go during the test.
    auto shown = [] { return Scenes::Current().AllComponents<TutorialEntityView>(); };
    const EntityPtr first = PutEntity(Game, {4, 5}, "berry_1"), second = PutEntity(Game, {4, 6}, "wand_1");
    Get<TutorialHelper>().ShowTempDrag(*first, {6, 5});
    // Follows without a frame in between, so the first view has to be gone at once and not on a
    // later update.
    Get<TutorialHelper>().ShowTempDrag(*second, {6, 6});
    ASSERT_EQ(shown().size(), 1u);
    // The view's name carries the entity id, which tells the second drag from the first.
    EXPECT_EQ(shown().front()->Owner().Name, "Fake entity: wand_1");
    // The player now does what was shown, and two frames later no view may be left.
    Player.DragCell({4, 6}, {6, 6});
    Game.Frames(2);
    EXPECT_TRUE(shown().empty());
}

}  // namespace
