/*
 * Checks the tutorial steps that reach into single features: prices, the stall, the workroom, the
 * harbor, character and aviary timers, workers, the meadow and timed events. A test loads a set of
 * small tutorials, brings the feature or its window into the needed state, starts a tutorial by id
 * and then asks the feature's own service or window for the effect. Steps that override something
 * come with a step that clears it, and both are run in that order on the same game. Tutorials that
 * tell a word through Say show by the story how far they have come.
 */
#include "board/chains/entity_chain_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/shops/resources_shop_service.h"
#include "economy/shops/ui/resources_shop_popup_view_model.h"
#include "economy/shops/ui/shop_cards.h"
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
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/framework/i_live_opses_service.h"
#include "map/i_entity_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/sections/animals_feed_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "support/game/event_dates.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "tutorial/window_actions_fixture.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/sequence/window_queue_processor.h"

using namespace engine;
using namespace game;

namespace {

// Actions of lessons for the stall, the houses, the harbor, the meadow and the events.
class FeatureActionsTest : public WindowActionsTest {};

TEST_F(FeatureActionsTest, FeaturesTakeTheStateThatALessonNeeds) {
    // These ask the services anew at each call, because the table is built before the game is
    // loaded and each case changes what they return.
    auto ship = [this] { return Get<HarborService>().Ships().at(0); };
    auto skipPrice = [this] { return Get<CurrencyService>().GetProcessCompletePrice(3600, false); };
    auto missing = [this] { return Get<CharacterProductService>().GetIngredientsPrice({{"Apple", 3}}).Amount; };
    auto delay = [this] { return Get<GameUIViewModel>().QueueProcessor().Delay; };
    const int usualSkip = 60;
    // The cases build on one another: a clearing step follows the override it takes back. The
    // first check of the harbor ship also puts one piece into its cargo, and the second opening
    // must leave that piece there. The bounds just below 70 and 2 leave room for the time that
    // passes before the check.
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
    // The bakery needs a loaded map, so it can't be built before Load.
    BuildBakery();
    Check(cases);
}

TEST_F(FeatureActionsTest, TheStallSellsAtTheLessonsPriceUntilItIsCleared) {
    // "tab" and "other" ask for different tabs and speak only if theirs is selected. "lost" names
    // an item whose card isn't shown in the open tab.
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
    // What the card shows and what the shop charges come from two places. The checks compare them
    // as a pair, so an override that reaches just one of them fails.
    auto shown = [&] { return *stall.GetItem("shop_purse_1")->CurrencyValue; };
    auto price = [this] {
        auto& shop = Get<ResourcesShopService>();
        return shop.GetItemPrice(*shop.GetItemData("shop_purse_1")).Amount;
    };
    // Has to be read before "cheap" starts, as it is the price that "usual" must bring back.
    const int usual = price();
    Start("cheap");
    EXPECT_EQ(std::pair(shown(), price()), std::pair(0, 0));
    EXPECT_EQ(stall.GetItem("shop_purse_1")->Owner().Name, "Purse1");
    // The inner element is looked up below the renamed card, so this holds only if both renamings
    // have reached the same card.
    EXPECT_TRUE(stall.Owner().FindBelow("Purse1")->FindByPath("Sale1"));
    Start("usual");
    EXPECT_EQ(std::pair(shown(), price()), std::pair(usual, usual));
    Start("tab");
    Start("other");
    // The stall opens on tab 0, so "tab" speaks, while "other" adds nothing.
    EXPECT_EQ(Story(), "yes_");
    // The card is in another tab: the step waits, and the price stays.
    Start("lost");
    EXPECT_TRUE(Reported("Can't find item view with index shop_tea"));
    EXPECT_FALSE(IsFinished("lost"));
}

TEST_F(FeatureActionsTest, TheWorkroomAndTheHarborTakeOnlyTheListedOnes) {
    // "second" leaves index 1 as the one good and the one cargo that answer, and gives two
    // elements new names. "all" takes the limits back, and "far" uses indices that don't exist.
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
    // The ship is opened before the harbor window reads its data, so that the cargo slots used
    // below are there.
    Get<HarborService>().OpenShip(Get<HarborService>().Ships().at(0)).Forget();
    Open<HarborViewModel>().UpdateData();
    auto& workroom = Open<ManufacturingPopupViewModel>();
    workroom.Init(Get<IEntityMap>().GetEntityOnCell({7, 16}), false);
    Game.Wait(0.5f);

    IManufacturingPopupLocker& goods = workroom.PopupLocker();
    const AvailableItemViewModel& first = *workroom.AvailableItems().at(0);
    HarborOrderPanelViewModel& ships = *Window<HarborViewModel>().OrderPanel;
    const auto& slots = ships.SpawnedShips.at(0)->CargoList;
    // Packs five answers into one text: click, drag and long click on the first good, then a click
    // on cargo 0 and on cargo 1. Equal texts mean that all five agree.
    auto answers = [&] {
        return Format("{0}{1}{2} {3}{4}", goods.CanClickItem(first), goods.CanDragItem(first),
                      goods.CanLongClickItem(first), ships.PopupLocker.CanClickCargo(*slots.at(0)),
                      ships.PopupLocker.CanClickCargo(*slots.at(1)));
    };
    // Taken before any limit is set, so the test needn't know the single answers; it asks for a
    // change and later for exactly this state again.
    const std::string free = answers();
    Start("second");
    EXPECT_NE(answers(), free);
    EXPECT_EQ(first.Owner().Name + slots.at(1)->Owner().Name, "FirstSecond");
    Start("all");
    EXPECT_EQ(answers(), free);
    Start("far");
    // A wrong index is reported, but the tutorial doesn't get stuck on it.
    EXPECT_TRUE(IsFinished("far"));
    EXPECT_TRUE(Reported("Can't find ship with index -1. Max: "));
}

TEST_F(FeatureActionsTest, GuidedStepsCountWhatThePlayerDoesAlsoOverARestart) {
    Load(Files{{"feed", Steps("<AddCustomDataAction> <data> <At key='n'>0</At> </data> </AddCustomDataAction>"
                              "<ControlAnimalsFeedAction animalKey='a' countKey='none'/>")},
               {"collect", Steps("<ControlEntitiesCollectionAction stageID='s' entityIDs='Soft_1' targetCounts='2' "
                                 "currentCountKey='count'/>" +
                                 Say("done", ""))}});
    // The count key 'none' has no data behind it. Such a step has to let the tutorial end instead
    // of waiting for feedings it can't count, and what it reports is dropped below.
    Start("feed");
    EXPECT_TRUE(IsFinished("feed"));
    Game.Errors.clear();

    // The event lists the item twice, yet one call counts as one collection: otherwise the target
    // of 2 would be met by the first call. The item is removed afterwards to free the cell for the
    // next.
    auto collect = [this](const char* id) {
        EntityPtr item = PutEntity(Game, {7, 4}, id);
        Get<IEventProvider>().Trigger<EntitiesCollectedEvent>(Entities{item, item});
        RemoveEntity(Game, {7, 4});
        Game.Frames(2);
    };
    Start("collect");
    // The count goes to 1 here, stays at 1 for berry_1, which isn't listed, has to survive the
    // restart, and reaches 2 with the last call.
    collect("Soft_1");
    collect("berry_1");
    Game.Restart();
    Game.Wait(1);
    // The story is still empty, so neither the berry nor the restart has ended the step.
    EXPECT_EQ(Story(), "");
    collect("Soft_1");
    EXPECT_EQ(Story(), "done_");
}

TEST_F(FeatureActionsTest, TimersAndWorkersAreSetAsALessonNeedsThem) {
    // Looks the entity up by cell each time, so a timer is read as it stands after the step.
    auto timer = [this](Vector2Int cell) -> IUpdatableEntity& {
        return Get<IEntityMap>().GetEntityOnCell(cell)->Get<IUpdatableEntity>();
    };
    Load(Files{{"cook", Steps("<SetCharacterTimeAction characterID='char_bruno' time='40' resetProduct='true'/>")},
               {"wrong", Steps("<SetCharacterTimeAction characterID='flower_1' time='40'/>")},
               {"pen", Steps("<SetAviaryTimeAction aviaryID='aviary_1' time='0'/>")},
               {"home", Steps("<RemoveWorkerAction entityID='SuperWorker'/>")}});
    // Clears the board so that the ids in the steps match just the entities placed here.
    ClearBoard(Game);
    PutEntity(Game, {6, 6}, "char_bruno");
    PutEntity(Game, {8, 6}, "aviary_1");
    PutEntity(Game, {4, 4}, "flower_1");
    PutEntity(Game, {4, 6}, "SuperWorker");
    PutEntity(Game, {4, 8}, "SuperWorker");
    Start("cook");
    EXPECT_TRUE(timer({6, 6}).IsActive);
    // One second of slack covers the time that may run off between the step and the check.
    EXPECT_NEAR(timer({6, 6}).TimeLeft, 40, 1);
    Start("wrong");
    EXPECT_TRUE(IsFinished("wrong"));
    // The flower is on the board, so the complaint is about its kind and not about a missing
    // entity.
    EXPECT_TRUE(Reported("Entity with id flower_1 is not character"));
    Start("pen");
    EXPECT_TRUE(IsFinished("pen"));
    Start("home");
    // Two workers with the same id stand on the board, and one step has to remove both.
    EXPECT_EQ(EntityIdAt(Game, {4, 6}) + EntityIdAt(Game, {4, 8}), "nonenone");
}

TEST_F(FeatureActionsTest, AnEventsLessonEndsWithItsEventAndSetsItsMachine) {
    Load(Files{
        {"watch", Steps("<ControlLiveOpsStateAction liveOpsType='DovoredoVaru' onFail='end'/>" + Say("over", ""))},
        {"set",
         Steps("<OverrideDovoredoVaruRewardAction rewardIDs='symbol_cinnamon'/> <SetDovoredoVaruMultiplierAction "
               "multiplier='2'/> <AllowBrindleAutoSpinAction isAllowed='true'/>")}});
    Start("watch");
    // With no event of this type running there is nothing to wait for: the step reports that and
    // the tutorial goes on to its last word.
    EXPECT_TRUE(Reported("Not found active LiveOps of type DovoredoVaru"));
    EXPECT_EQ(Story(), "over_");
    // Makes the tutorial ready to be started a second time, now with the event running.
    Tutorials().ResetTutorial("watch");

    auto& events = Get<ILiveOpsesService>();
    // The clock has to stand inside the event's time before it is activated.
    Game.Clock.Move(UntilFirstHourOf(Game, "event_sweets"));
    events.Activate("event_sweets");
    // Supplies tickets before the step asks for the multiplier 2.
    Get<IWallet>().SetCurrency("DovoredoVaruTickets", 100);
    Start("watch");
    // Runs beside "watch", which is still waiting for the end of the event.
    Start("set");
    EXPECT_TRUE(IsFinished("set"));
    EXPECT_EQ(Get<IMainEventLessons>().Sweets()->Multiplier(), 2);
    // Setting up the machine must not end the wait; that takes the completion below and the
    // processing that follows it.
    EXPECT_FALSE(IsFinished("watch"));
    events.Complete("event_sweets");
    events.Process(LiveOpsProcessMode::Default);
    Game.Wait(1);
    EXPECT_TRUE(IsFinished("watch"));
    EXPECT_TRUE(Reported("info is null")) << "the event's own lesson isn't among the test's";
}

TEST_F(FeatureActionsTest, TheMeadowsWindowsObeyAsWell) {
    // The game is loaded once without tutorials. Those below belong to another level, so they are
    // written afterwards, and the restart makes the game read them.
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
    // The level loads in the background, and the steps need its map and windows.
    Game.Wait(3);
    Start("feed");
    Start("less");
    // "less" asks for 2 after "feed" has set 7, and the 7 stays: the step raises the progress but
    // doesn't lower it.
    EXPECT_EQ(Get<AnimalsFeedDataProvider>().Data->RewardProgress, 7);
    EXPECT_TRUE(Player.Reads("7/"));
    Start("pen");
    EXPECT_TRUE(IsOpen("AviaryLocked"));
    // The animal to give and the explored one have to be there before the exchange window fills
    // its lists in Init.
    PutEntity(Game, {6, 8}, "animal1_5");
    Get<EntityChainService>().AddExploredEntity("animal2_3");
    auto& swap = Open<AviaryExchangeAnimalPopupViewModel>();
    swap.Init();
    Start("swap");
    EXPECT_TRUE(IsFinished("swap"));
    // The tap works through the new name, which shows that the renamed element is the one the
    // player touches. It has to come before "get", since the animals to receive depend on the one
    // that is given.
    Player.Tap(Player.Find("Given"));
    Game.Wait(0.3f);
    // The step lists several ids and needs just one of them among the offered animals; 'none' at
    // the front must not stop it.
    Start("get");
    EXPECT_TRUE(swap.Owner().FindBelow("Got"));
}

}  // namespace
