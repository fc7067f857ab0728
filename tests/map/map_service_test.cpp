/*
 * Runs checks against a whole started game: each test takes map services out of the fixture's
 * container, changes the map or the wallet, and compares the board with text pictures, cell lists
 * or availabilities. The helpers of the fixture class do the changes, and the tests read the
 * results back through the same services, so the game state is shared between a helper call and
 * the next check. Cells are written row first: {4, 1} is row 4, column 1 of a printed picture.
 * Where an effect takes time, the test advances the game by frames or seconds before it looks.
 */
#include "board/entities/create_entities_behaviour.h"
#include "engine/graphics/camera.h"
#include "engine/strings/strings.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/unlock_scheme_factory.h"
#include "map/camera/camera_root.h"
#include "map/grid/level.h"
#include "map/i_entity_map.h"
#include "map/i_map_limiter.h"
#include "map/levels/map_level_service.h"
#include "map/map_controller.h"
#include "map/obstructed_entities_service.h"
#include "map/positioning_utility.h"
#include "map/selection_service.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obsolete_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "support/cell_printing.h"
#include "support/game/map_stage.h"
#include "support/game_fixture.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"

namespace game {
namespace {

using namespace engine;

class MapService : public GameTest {
protected:
    IEntityMap& Map() { return Get<IEntityMap>(); }

    // The columns of the first six areas.
    std::string Print(int firstRow, int lastRow) {
        std::vector<std::string> rows = MapRowsOf(Game);
        std::string text;
        // One character stands for one cell, so 14 characters cover columns 0 to 13. Rows are
        // added from firstRow to lastRow inclusive, and both must be rows that exist.
        for (int row = firstRow; row <= lastRow; ++row) text += rows[row].substr(0, 14) + '\n';
        return text;
    }
    std::string Unlock(int area) { return Join(UnlockArea(Game, area), ", "); }
    // Writes the level straight into the save data and then asks for the reveal by hand, with the
    // trigger type that belongs to levels. The order matters, as the conditions are checked
    // against the stored level.
    void ReachLevel(int level) {
        Get<MapLevelDataProvider>().Data->Level = level;
        Get<MapController>().TryToRevealAreas(AreaRevealType::Level);
    }
    void ClearAway(Vector2Int cell) {
        // The entity is fetched before the removal because the cell no longer gives it afterwards.
        // Holding the shared pointer also keeps it alive for the event, which carries it as the
        // source.
        EntityPtr source = Map().GetEntityOnCell(cell);
        RemoveEntity(Game, cell);
        Get<IEventRouter>().Trigger<AfterProductionFinishedEvent>(source);
    }
    // Puts an entity on a cell that is taken.
    EntityPtr Obstruct(Vector2Int cell) {
        // The game state owns the new entity, while the map only gets a reference to it below. The
        // occupant keeps the cell, so the newcomer has to wait as obstructed.
        EntityPtr entity =
            Get<GameState>().Entities.emplace_back(Get<IEntityCreator>().Create("berry_3", cell.X, cell.Y));
        Map().PlaceObject(*entity, cell, true, true);
        return entity;
    }
    // Keeps the order in which the map found the entities, so a test can check the path of the
    // search and not just its members. Entities in the ignored list are left out by the search
    // itself.
    std::vector<Vector2Int> GroupAt(Vector2Int cell, const Entities& ignored = {}) {
        std::vector<Vector2Int> cells;
        for (const EntityPtr& entity : Map().GetAdjacentEntities(cell, ignored)) cells.push_back(entity->Position());
        return cells;
    }
};

TEST_F(MapService, UnlockingAnAreaRevealsTheNextAndThenUncoversItsCells) {
    EXPECT_EQ(Print(0, 5),
              "~############~\n"
              "##############\n"
              "##############\n"
              "##############\n"
              "----oo..oo####\n"
              "----.oo..o####\n");
    // Area 2 is the block of '-' in rows 4 and 5, which turns into '.' and 'o' when it is
    // uncovered. The '#' of area 4 in rows 0 to 3 become '-' at the same time: revealed, but still
    // locked.
    EXPECT_EQ(Unlock(2), "area 2 unlocked, 4 entities spawned, area 4 revealed, area 2 uncovered");
    EXPECT_EQ(Print(0, 5),
              "~------######~\n"
              "-------#######\n"
              "-------#######\n"
              "-------#######\n"
              ".o..oo..oo####\n"
              "...o.oo..o####\n");
}

TEST_F(MapService, ClearingTheRockOpensTheAreaBehindIt) {
    Unlock(2);
    EXPECT_FALSE(Map().GetArea(4)->UnlockScheme->CanUnlock());
    // This cell holds the 'o' in column 1 of row 4 once area 2 is uncovered. Nothing unlocks area
    // 4 explicitly: the event that follows the removal is enough to uncover row 1.
    ClearAway({4, 1});
    EXPECT_EQ(Print(1, 1), "..o....#######\n");
}

TEST_F(MapService, ClearingTheStumpUncoversTheChest) {
    ReachLevel(3);
    Unlock(3);
    EXPECT_EQ(Print(8, 8), "----.o..o...o?\n");
    // Column 12 of row 8 is the 'o' before the '?'. Clearing it leaves a '.', and the '?' in
    // column 13 becomes an ordinary, available object.
    ClearAway({8, 12});
    EXPECT_EQ(Print(8, 8), "----.o..o....o\n");
    EXPECT_EQ(Map().GetObjectOnCell({8, 13})->Availability(), ObjectAvailability::Available);
}

TEST_F(MapService, AnAreaWaitsForAllOfItsConditions) {
    ReachLevel(7);
    EXPECT_TRUE(Map().GetArea(5)->IsRevealed());
    EXPECT_FALSE(Map().GetArea(6)->IsRevealed());
    // Level 7 is already reached here, so the unlocking of area 5 is the last condition that area
    // 6 was waiting for.
    Unlock(5);
    EXPECT_TRUE(Map().GetArea(6)->IsRevealed());
}

TEST_F(MapService, RevealRules) {
    using enum AreaRevealType;
    struct Case {
        std::vector<AreaRevealType> Types;
        std::vector<std::string> Values;
        AreaRevealType Trigger;
        bool Reveals;
    };
    // The first two rows share a config and differ only in the trigger, so a condition that holds
    // isn't enough without a trigger of its type. The fourth row has fewer values than types and
    // must still work. A Totem condition fails while the named entity is on the map, as
    // well_wish_1 is, and holds for an id that is nowhere.
    for (const Case& c : std::vector<Case>{{{Level}, {"1"}, Level, true},
                                           {{Level}, {"1"}, Totem, false},
                                           {{Level, Level}, {"1", "9"}, Level, true},
                                           {{Level, TwistedIAP}, {"1"}, Level, true},
                                           {{Totem}, {"well_wish_1"}, Totem, false},
                                           {{Totem}, {"never_there"}, Totem, true},
                                           {{Level, EntityExploration}, {"1", "berry_7"}, Level, false},
                                           {{AreaUnlock}, {"1"}, AreaUnlock, true}}) {
        LevelAreaConfig config;
        config.AreaRevealTypes = c.Types;
        config.AreaRevealValues = c.Values;
        // The last value names the row in a failure message, so every row needs at least one
        // value.
        EXPECT_EQ(Get<MapLevelService>().CanRevealArea(config, c.Trigger), c.Reveals) << c.Values.back();
    }
}

TEST_F(MapService, APriceIsPaidWholeOrNotAtAll) {
    ResourcesLevelAreaConfig config;
    config.Id = "Meadow";
    config.WandsToUnlock = 3;
    config.UnlockResourcesIds = {{"Soft"}};
    config.UnlockResourcesValues = {10};
    auto scheme = CreateUnlockScheme(Game.Services(), config);
    IWallet& wallet = Get<IWallet>();
    wallet.SetCurrency("Wands", 4);
    wallet.SetCurrency("Soft", 9);

    // The wands would do, 4 against a price of 3, but one coin is missing. The attempt must take
    // nothing at all, which the unchanged 4 wands below prove.
    scheme->Unlock();
    // The exchange empties the error list as it reads it, so the error that was expected here
    // can't be mistaken for one of a later step.
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              std::vector<std::string>{"Trying to unlock area 'Meadow' without enough resources"});
    EXPECT_EQ(wallet.GetCurrencyAmount("Wands"), 4);

    wallet.SetCurrency("Soft", 10);
    // Now both parts are covered: 4 - 3 leaves 1 wand, and 10 - 10 leaves no coins.
    scheme->Unlock();
    EXPECT_EQ(wallet.GetCurrencyAmount("Wands"), 1);
    EXPECT_EQ(wallet.GetCurrencyAmount("Soft"), 0);
}

TEST_F(MapService, APriceThatNamesACurrencyTwiceAsksForTheSum) {
    ResourcesLevelAreaConfig config;
    config.WandsToUnlock = 3;
    config.UnlockResourcesIds = {{"Soft", "Wands", "Soft"}};
    config.UnlockResourcesValues = {10, 2, 5};
    auto scheme = CreateUnlockScheme(Game.Services(), config);
    // The price adds up to 3 + 2 = 5 wands and 10 + 5 = 15 coins. The first two pairs miss it by
    // one unit of one currency, which a check of each entry on its own would let through.
    for (auto [wands, coins] : {std::pair(4, 15), std::pair(5, 14), std::pair(5, 15)}) {
        Get<IWallet>().SetCurrency("Wands", wands);
        Get<IWallet>().SetCurrency("Soft", coins);
        EXPECT_EQ(scheme->CanUnlock(), wands == 5 && coins == 15) << wands << " wands, " << coins << " coins";
    }
}

TEST_F(MapService, TheBubbleCountsWandsAndFillsOnceMoreBeforeItGoes) {
    LevelAreaView& view = *Map().GetArea(2)->AreaView;
    ASSERT_TRUE(view.CurrentBubble());
    // The reference turns false once the view model is destroyed, which is how the test later sees
    // that the bubble has gone.
    Ref<LevelAreaLockedBubbleViewModel> bubble = view.CurrentBubble()->Get<LevelAreaLockedBubbleViewModel>();
    Get<IWallet>().SetCurrency("Wands", 2);
    EXPECT_TRUE(*bubble->IsWithWands);
    EXPECT_FLOAT_EQ(*bubble->WandsProgress, 2.0f / 3);

    Unlock(2);
    // The bubble outlives the unlocking for a moment, so it can still be read here. Only after the
    // wait is it gone and the view in its Ready state.
    EXPECT_EQ(*bubble->WandsCurrent, 0);
    Game.Wait(1);
    EXPECT_FALSE(bubble);
    EXPECT_EQ(view.CurrentState(), LevelAreaView::State::Ready);
}

TEST_F(MapService, AnEmptyPriceListCountsAsPaid) {
    std::shared_ptr<Area> area = Map().GetArea(2);
    auto& config = dynamic_cast<ResourcesLevelAreaConfig&>(const_cast<LevelAreaConfig&>(*area->Config));
    // The optional list is set but empty, which differs from having no list. The edit goes through
    // const_cast into the config object that the area itself points to, so the view model sees it
    // too.
    config.UnlockResourcesIds.emplace();
    // The wallet changes after the edit, and the progress is read after both. With no prices there
    // is nothing to divide by, so the expected progress is a full 1.
    Get<IWallet>().SetCurrency("Soft", 1);
    EXPECT_EQ(*area->AreaView->CurrentBubble()->Get<LevelAreaLockedBubbleViewModel>()->ResourcesProgress, 1);
}

TEST_F(MapService, AnObstructedEntityReturnsWhenItsCellIsFree) {
    EntityPtr waiting = Obstruct({5, 5});
    EXPECT_EQ(waiting->Availability(), ObjectAvailability::Obstructed);
    Game.Frames(2);
    EXPECT_EQ(EntityIdAt(Game, {5, 5}), "berry_1");

    // The waiting entity is found on the cell at once, but the cell takes it in as its own only
    // with the next frame. Code that reads the cell directly in between doesn't see it yet.
    RemoveEntity(Game, {5, 5});
    EXPECT_EQ(Map().GetEntityOnCell({5, 5}), waiting);
    Game.Frames(1);
    EXPECT_EQ(Map().GetCell({5, 5}).Entity(), waiting.get());
    EXPECT_EQ(waiting->Availability(), ObjectAvailability::Available);
}

TEST_F(MapService, RemovingAnObstructedEntityLeavesTheOccupantAlone) {
    EntityPtr waiting = Obstruct({5, 5});
    // Both entities name the same cell, so the removal has to go by the entity and not by its
    // position.
    Map().RemoveObject(*waiting);
    EXPECT_FALSE(Get<ObstructedEntitiesService>().IsEntityObstructed(waiting.get()));
    EXPECT_EQ(EntityIdAt(Game, {5, 5}), "berry_1");
}

TEST_F(MapService, AGroupIsFoundDepthFirst) {
    using Cells = std::vector<Vector2Int>;
    ClearBoard(Game);
    for (Vector2Int cell : Cells{{6, 6}, {7, 6}, {6, 7}, {5, 6}, {6, 5}, {7, 5}, {8, 7}})
        PutEntity(Game, cell, "berry_2");
    // The search goes from {6, 6} to {7, 6} and on from there, so {6, 5} comes after {7, 5}
    // although it touches the start. {8, 7} meets the group only at a corner and stays out.
    EXPECT_EQ(GroupAt({6, 6}), (Cells{{6, 6}, {7, 6}, {7, 5}, {6, 5}, {6, 7}, {5, 6}}));
    EXPECT_EQ(GroupAt({-1, 6}), Cells{});

    // Three neighbours drop out for different reasons: {7, 6} is inactive, {6, 7} has an obsolete
    // record for this level, and {6, 5} is ignored by the call. {7, 5} goes with them, as it is
    // reached only through two of these. The record for {5, 6} belongs to another level and
    // doesn't count.
    Map().GetEntityOnCell({7, 6})->IsActive = false;
    Get<ObsoleteDataProvider>().Data.GetOrCreate().ObsoleteEntities = {
        {"MainLevel", Map().GetEntityOnCell({6, 7})->Index, {}},
        {"ZooLevel", Map().GetEntityOnCell({5, 6})->Index, {}}};
    EXPECT_EQ(GroupAt({6, 6}, {Map().GetEntityOnCell({6, 5})}), (Cells{{6, 6}, {5, 6}}));
    EXPECT_EQ(GroupAt({6, 1}), Cells{}) << "locked";
}

TEST_F(MapService, ADropIsReservedBesideItsKind) {
    ClearBoard(Game);
    PutEntity(Game, {9, 9}, "berry_1");
    PutEntity(Game, {5, 5}, "chest_1");
    std::vector<Vector2Int> forced{{4, 9}};
    Get<IMapLimiter>().OverrideEmptyPositions(forced);
    RewardEntries drop{{"berry_1", 3}, {"_3", 1}, {"flower_1", 2}};

    // The first berry takes the forced cell {4, 9}, and the other two go beside the berry at {9,
    // 9}. The entry "_3" gets no cell and accounts for the one error. The flowers go to {4, 5}
    // and, being last, to the source cell {5, 5} itself.
    RewardPlacement placement = TryPlaceReward(drop, Get<IConfigManager>(), Map(), {5, 5},
                                               CreateEntitiesBehaviour::EjectFromSourceWithCustomLast);
    std::vector<Vector2Int> cells;
    for (const ReservePositioning& reserved : placement.Reservations) cells.push_back(reserved.Position);
    EXPECT_TRUE(placement.IsComplete);
    EXPECT_EQ(cells, (std::vector<Vector2Int>{{4, 9}, {8, 9}, {9, 8}, {4, 5}, {5, 5}}));
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);

    // The open area has 6 x 6 = 36 cells, and two are taken by the berry and the chest. So 34 of
    // 36 berries get a place, and the result keeps these although it is incomplete.
    RewardEntries tooMany{{"berry_1", 36}};
    placement = TryPlaceReward(tooMany, Get<IConfigManager>(), Map(), {5, 5}, CreateEntitiesBehaviour::EjectFromSource);
    EXPECT_FALSE(placement.IsComplete);
    EXPECT_EQ(placement.Reservations.size(), 34u);
}

TEST_F(MapService, ATallItemIsTouchedOverTheCellBehindIt) {
    Game.Frames(2);
    // The point goes from the world to the screen and back through the real camera, shifted
    // upwards by the given height. At 0.8 it lies on the upper part of a tall item.
    auto touch = [this](Vector2Int cell, float above) {
        Vector3 world = *Map().GetWorldPositionByCellIndex(cell) + Vector3{0, above};
        return Get<SelectionService>().GetCellPositionFromScreen(Get<CameraRoot>().Camera->WorldToScreen(world), true);
    };
    EXPECT_EQ(touch({5, 9}, 0.8f).Type, SelectionType::World);
    EXPECT_EQ(touch({5, 9}, 0.8f).Cell, (Vector2Int{5, 9}));
    EXPECT_EQ(touch({9, 5}, 0).Type, SelectionType::Cell);
    EXPECT_EQ(touch({9, 5}, 0).Cell, (Vector2Int{9, 5}));
    EXPECT_EQ(touch({9, 0}, 0).Cell, std::nullopt);
}

TEST_F(MapService, NoItemIsOutOfReachBehindTallOnes) {
    for (const char* tall : {"berry_7", "flower_7"}) {
        for (const char* id : {"wand_1", "Soft_1"}) {
            for (Vector2Int cell : CellBlock{{5, 5}, {3, 3}})
                PutEntity(Game, cell, cell == Vector2Int{6, 6} ? id : tall);
            Vector3 middle = *Map().GetWorldPositionByCellIndex({6, 6});
            int hits = 0;  // each a tenth of a unit square
            // The samples run from -1.2 to 1.1 across and from -0.6 to 2.1 upwards around the
            // middle cell. Each one stands for 0.01 square units, so the 35 hits demanded below
            // make about 0.35.
            for (Vector2Int step : CellBlock{{-12, -6}, {24, 28}}) {
                Vector3 point = middle + Vector3{step.X * 0.1f, step.Y * 0.1f};
                hits += Get<SelectionService>().GetCellPositionFromWorld(point, true).Cell == Vector2Int{6, 6};
            }
            EXPECT_GE(hits, 35) << id << " behind " << tall;
            // Enough area isn't all: the spot that the simulated player aims at must be part of
            // it.
            EXPECT_EQ(Get<SelectionService>().GetCellPositionFromScreen(Player.AimAt({6, 6}), true).Cell,
                      (Vector2Int{6, 6}))
                << id << " behind " << tall;
        }
    }
}

}  // namespace
}  // namespace game
