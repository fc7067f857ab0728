/*
 * Puts entities where they can't stay and checks where the migration moves them, what it turns
 * into rewards and which strategy it reports. Tests either resolve a single entity directly or
 * change the level layout and restart the game. The strategy's name is read from the last
 * analytics event, so a resolve has to come before it is asked for. Counts of all belongings and a
 * check of the cells make sure that nothing is lost, doubled or left off the board.
 */
#include <chrono>
#include <climits>
#include <map>

#include "engine/resources/resources.h"
#include "engine/strings/strings.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/grid/level_cell.h"
#include "map/grid/placeholder_object.h"
#include "map/i_entity_map.h"
#include "migrations/map/area_lock_strategies.h"
#include "migrations/map/map_migration_service.h"
#include "migrations/map/migration_board.h"
#include "save/config/config_manager.h"
#include "save/config/entities/game_entity_config.h"
#include "save/sections/obsolete_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/cell_printing.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

namespace game {
namespace {

using namespace engine;

constexpr CellBlock kFirstArea{{4, 4}, {6, 6}};

class MapMigration : public GameTest {
protected:
    IEntityMap& Map() { return Get<IEntityMap>(); }
    MapMigrationService& Migration() { return Get<MapMigrationService>(); }

    void FillWith(std::string_view id) {
        for (Vector2Int cell : kFirstArea) {
            // Goes by any object, not just entities, so a placeholder keeps its cell as well.
            if (!Map().GetObjectOnCell(cell)) PutEntity(Game, cell, id);
        }
    }
    // An entity that isn't on the board, as just after loading.
    EntityPtr Loaded(std::string_view id, Vector2Int cell) { return Get<IEntityCreator>().Create(id, cell.X, cell.Y); }
    EntityPtr LoadedHut(Vector2Int cell) {
        _hut.Id = "hut";
        _hut.SizeX = _hut.SizeY = 2;
        auto hut = std::make_shared<GameEntity>(EntityType::Stub, _hut);
        // Built by hand and not by the entity creator, so it has to draw its index from the game
        // state's counter itself. Records and events tell entities apart by this index.
        hut->Index = Get<GameState>().EntityIndex++;
        hut->SetPosition(cell);
        return hut;
    }
    std::string Resolve(const EntityPtr& entity) {
        Migration().ResolveEntity(entity);
        return LastStrategy();
    }
    // Needs at least one migration event, as the last element of an empty list can't be read.
    std::string LastStrategy() { return Json::Parse(EventsOf(Game, "map_migration").back()).At("strategy").AsText(); }
    // How many of each id the player owns, on the board and in reward objects.
    std::map<std::string, int> Belongings() {
        // Board entities count as one each and rewards by their amount, so four berries that
        // become one reward of 4 leave the totals unchanged.
        std::map<std::string, int> counts;
        for (const EntityPtr& entity : Get<GameState>().Entities) ++counts[entity->Id()];
        for (const auto& object : Get<GameState>().RewardObjects) {
            for (const RewardEntry& reward : object->Rewards) counts[reward.ResourceID] += reward.Amount;
        }
        return counts;
    }
    void ExpectEveryEntityOnItsCells() {
        for (const EntityPtr& entity : Get<GameState>().Entities) {
            // A block holds all the cells of an entity, so for the 2 x 2 hut four cells must point
            // back to it.
            for (Vector2Int cell : entity->Block())
                EXPECT_EQ(Map().GetCell(cell).Entity(), entity.get()) << entity->ToText();
        }
    }

private:
    static inline GameEntityConfig _hut;
};

TEST_F(MapMigration, AFloodedRowLosesNothingAndPaysNothingTwice) {
    FillWith("berry_2");
    auto before = Belongings();
    // Marks the state as changed and gives the game two frames to save it, as the restarts below
    // read the board from the save.
    Get<GameState>().IsDirty = true;
    Game.Frames(2);

    std::string layout = Resources::Current().Read("settings/LevelLayout/MainLevel", ".xml").value();
    layout =
        Replaced(layout, "<!-- 8 -->\n        <Row> 2  2  2  2  1  1  1  1  1  1", "<Row>2 2 2 2 ~6 ~6 ~6 ~6 ~6 ~6");
    for (const char* gone : {"; 9 4", "; 9 8", "; 9 9", R"(<Item Id="well_wish_1" At="9 6"/>)"})
        layout = Replaced(layout, gone, "");
    Content.Write("settings/LevelLayout/MainLevel.xml", layout);

    // The new layout takes away columns 4 to 9 of row 8, so the first restart displaces six
    // entities with one error each. The second restart must find nothing left to do: no errors,
    // the same belongings and still a single reward object.
    for (size_t displaced : {6, 0}) {
        Game.Restart();
        EXPECT_EQ(std::exchange(Game.Errors, {}).size(), displaced);
        EXPECT_EQ(Belongings(), before);
        EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
        ExpectEveryEntityOnItsCells();
        Game.Frames(2);
    }
}

TEST_F(MapMigration, KnowsWhereAnEntityCannotStay) {
    // {5, 5} fails because it is taken, and {25, 3} because it lies outside the map. {9, 0} is
    // accepted although its area is still locked, so a lock alone doesn't force an entity to move.
    for (auto [cell, stays] : std::vector<std::pair<Vector2Int, bool>>{
             {{6, 6}, true}, {{9, 0}, true}, {{5, 5}, false}, {{2, 2}, false}, {{0, 0}, false}, {{25, 3}, false}}) {
        EXPECT_EQ(Migration().CanPlaceEntity(*Loaded("berry_1", cell)), stays) << cell.X << ":" << cell.Y;
    }
}

TEST_F(MapMigration, AnEntityFromFarOutsideFindsTheNearestCell) {
    EntityPtr well = Loaded("well_wish_1", {30, 7});
    EXPECT_EQ(Resolve(well), "regular_empty_cell");
    // The open area ends at row 9, so the nearest free cell keeps column 7 and changes only the
    // row, from 30 to 9.
    EXPECT_EQ(well->Position(), (Vector2Int{9, 7}));

    // A position from a damaged save must not take any longer.
    EntityPtr berry = Loaded("berry_1", {INT_MAX, 7});
    const auto start = std::chrono::steady_clock::now();
    Resolve(berry);
    // The time limit rules out a search that widens step by step from the entity, as it would have
    // about two billion rows to cross.
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(1));
}

TEST_F(MapMigration, AFailureIsReportedOnce) {
    ClearBoard(Game);
    FillWith("chest_1");
    EXPECT_THROW(Migration().ResolveEntity(Loaded("well_wish_1", {5, 5})), std::runtime_error);
    // All 36 cells hold chests that can't give way, so the call throws. It still has to report,
    // and just once.
    EXPECT_EQ(EventsOf(Game, "map_migration").size(), 1u);
}

TEST_F(MapMigration, ALargeEntityAvoidsReservedCells) {
    ClearBoard(Game);
    auto placeholder = std::make_shared<PlaceholderObject>(Vector2Int{5, 5});
    Map().PlaceObject(*placeholder, {5, 5}, false, false);
    EntityPtr hut = LoadedHut({4, 4});
    EXPECT_EQ(Resolve(hut), "big_to_empty_position");
    // At {4, 4} the hut would cover the reserved {5, 5}, and so it would at {5, 4}. At {6, 4} it
    // covers rows 6 and 7 in columns 4 and 5, which are free.
    EXPECT_EQ(hut->Position(), (Vector2Int{6, 4}));
    ExpectEveryEntityOnItsCells();
}

TEST_F(MapMigration, ALargeEntityTurnsSimpleOnesIntoRewards) {
    ClearBoard(Game);
    FillWith("berry_2");
    EXPECT_EQ(Resolve(LoadedHut({6, 6})), "big_to_simple_position");
    // The four berries under the hut are merged into a single reward entry.
    EXPECT_EQ(Get<GameState>().RewardObjects.at(0)->Rewards.at(0).Amount, 4);
    ExpectEveryEntityOnItsCells();
}

TEST_F(MapMigration, MovableEntitiesStepAsideOnlyWhenEachFindsACell) {
    ClearBoard(Game);
    for (Vector2Int cell : {Vector2Int{6, 6}, {4, 9}, {9, 4}}) PutEntity(Game, cell, "berry_2");
    FillWith("chest_1");
    auto before = Belongings();
    // The hut covers one berry and three chests. The chests can only go where a berry gives way,
    // and outside the hut there are just two, at {4, 9} and {9, 4}. The attempt must fail before
    // anything has moved, so the belongings are compared.
    EXPECT_THROW(Migration().ResolveEntity(LoadedHut({6, 6})), std::runtime_error);
    EXPECT_EQ(Belongings(), before);

    // The freed cell is the third place that the chests need. Now all three find one, and the hut
    // can stay where it was.
    RemoveEntity(Game, {9, 9});
    before = Belongings();
    // The hut isn't in the game state until it is resolved, so the expected total grows by one.
    ++before["hut"];
    EntityPtr hut = LoadedHut({6, 6});
    EXPECT_EQ(Resolve(hut), "big_to_movable");
    EXPECT_EQ(hut->Position(), (Vector2Int{6, 6}));
    EXPECT_EQ(Belongings(), before);
    ExpectEveryEntityOnItsCells();
}

TEST_F(MapMigration, EntitiesLeaveALockedAreaAsTheirKindAllows) {
    auto leave = [this](const EntityPtr& entity) {
        Migration().ResolveEntityToMove(entity);
        return LastStrategy();
    };
    auto lockedChest = [this] {
        // Puts a chest on the locked cell anew. It can be called twice because the first chest has
        // moved away by then.
        EntityPtr chest = Get<GameState>().Entities.emplace_back(Loaded("chest_1", {9, 0}));
        Map().PlaceObject(*chest, {9, 0}, true, false);
        return chest;
    };
    EXPECT_EQ(leave(Map().GetEntityOnCell({4, 1})), "dont_move");
    EXPECT_EQ(leave(Map().GetEntityOnCell({6, 1})), "move_simple_to_reward_object");
    EXPECT_EQ(leave(lockedChest()), "move_to_empty_cell");
    // With no empty cell left, the second chest has to push out a berry, which is the one at {9,
    // 4}.
    FillWith("berry_2");
    EXPECT_EQ(leave(lockedChest()), "move_to_simple");
    EXPECT_EQ(EntityIdAt(Game, {9, 4}), "chest_1");
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
    ExpectEveryEntityOnItsCells();
}

TEST_F(MapMigration, AnObsoleteEntityPaysItsRecordAndWithoutOneIsLeftToTheNextStrategy) {
    // Calls every entity obsolete, so that the outcome depends on the records alone.
    struct AllObsolete : IObsoleteEntitiesService {
        bool IsEntityObsolete(const GameEntity&) const override { return true; }
        void Forget(const GameEntity&) override {}
    } obsolete;
    Get<ConfigManager>().Load(
        ShippedConfigWith(R"([{"$type": "RewardUnitConfig", "Id": "gift", "Items": ["wand_3"], "TotalCounts": [3]}])"));
    auto strategy = Game.Services().Build<MoveObsoleteToRewardObjectStrategy>(obsolete);
    auto board = Game.Services().Build<MigrationBoard>();
    GameEntityConfig config;
    config.ReplaceObsoleteReward = "gift";
    auto relic = std::make_shared<GameEntity>(EntityType::Collectable, config);
    auto& records = Get<ObsoleteDataProvider>().Data.GetOrCreate().ObsoleteEntities;

    // The record has the right index but another level, so the strategy declines and leaves the
    // board untouched for the one after it.
    records = {{"ZooLevel", relic->Index, {}}};
    EXPECT_FALSE(strategy->TryMigration(relic, *board));
    EXPECT_FALSE(board->DisplacedRewardObject);

    records.push_back({"MainLevel", relic->Index, {std::make_shared<RewardEntry>("flower_2", 5)}});
    ASSERT_TRUE(strategy->TryMigration(relic, *board));
    // The record that was paid is gone, and the one for the other level stays. So the same entity
    // can't be paid again.
    EXPECT_EQ(records.size(), 1u);
    std::map<std::string, int> owned = Belongings();
    EXPECT_EQ(owned["flower_2"], 1);
    EXPECT_EQ(owned["wand_3"], 1);
}

TEST_F(MapMigration, AnObsoleteEntityThatMakesRoomTakesItsRecordAlong) {
    auto board = Game.Services().Build<MigrationBoard>();
    PutEntity(Game, {5, 5}, "berry_2");
    auto& records = Get<ObsoleteDataProvider>().Data.GetOrCreate().ObsoleteEntities;
    records = {{"MainLevel", Map().GetEntityOnCell({5, 5})->Index, {}}};
    // The record goes together with the entity. Left behind, it would name an index that no longer
    // belongs to anything on the board.
    board->ClearCell({5, 5});
    EXPECT_TRUE(records.empty());
}

}  // namespace
}  // namespace game
