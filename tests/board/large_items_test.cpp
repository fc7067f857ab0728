/*
 * Tests items of several cells where room is short: in saves, drags, chests, creation and changes
 * of level. An item without free cells waits, which means that it has a position and counts as
 * obstructed while its cells belong to others. StandsOnItsCells tells a placed item from a waiting
 * one through the map. The last two tests move between two levels and check that waiting items and
 * gifts stay with their own level.
 */
#include "board/board_fixture.h"
#include "board/entities/create_entities_command.h"
#include "controllers/i_entity_controller.h"
#include "economy/reward_objects/i_reward_object_service.h"
#include "map/grid/level_cell.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"

namespace game {
namespace {

class LargeItems : public BoardTest {
protected:
    // Like the second result of a merge that found no room.
    EntityPtr PutWaitingBarn(Cell cell) {
        // The barn is first put where there is room, which gives it a view, and then lifted off
        // the map and set down on the crowded cell. Position, view and VisualPosition have to be
        // moved along by hand so that they agree. The dirty mark and two frames let the game take
        // in the change.
        EntityPtr barn = Put("barn", {8, 8});
        Map().RemoveObject(*barn);
        barn->SetPosition(cell);
        Map().PlaceObject(*barn, cell, false, true);
        barn->View->Owner().SetPosition(WorldOf(cell));
        barn->View->VisualPosition = cell;
        State().DirtyStates.Add(barn, EntityDirtyState::Update);
        Game.Frames(2);
        return barn;
    }
    bool StandsOnItsCells(const EntityPtr& entity) {
        // Fails for a waiting item, because at least one cell of its block points to something
        // else or to nothing.
        return entity->Block().All([&](Cell cell) { return Map().GetCell(cell).Entity() == entity.get(); });
    }
    // Gives the first entity with this id, or null, so it is meant for kinds of which the board
    // holds one.
    EntityPtr Find(std::string_view id) {
        auto found = std::ranges::find(State().Entities, id, &GameEntity::Id);
        return found == State().Entities.end() ? nullptr : *found;
    }
};

TEST_F(LargeItems, ARestartLeavesAWaitingOneWaitingWhereverItStandsInTheSave) {
    Put("berry_1", {5, 5});
    PutWaitingBarn({5, 5});
    FillUp("flower_1");
    for (int start = 0; start < 2; ++start) {
        std::string before = DescribeBoard(Game);
        // The saved order is turned round before each restart, so the outcome may not depend on
        // whether the barn or the berry on its origin is loaded first.
        std::ranges::reverse(Get<IGameStateLoader>().LevelData()->Entities);
        SetCurrency(Game, "Soft", start);
        Game.Restart();
        EXPECT_EQ(DescribeBoard(Game), before);
    }
}

TEST_F(LargeItems, DraggingAWaitingOneLeavesTheItemOnItsOriginAlone) {
    Put("berry_1", {5, 5});
    EntityPtr barn = PutWaitingBarn({5, 5});
    // The grip is on {6, 6}, which the barn covers and the berry does not. With the origin one
    // cell back in both directions, the barn goes to {7, 6}.
    Player.Drag(Player.Reach(Cell{6, 6}), Player.Reach(Cell{8, 7}));
    Game.Wait(1);
    EXPECT_EQ(At({5, 5}), "berry_1");
    EXPECT_TRUE(StandsOnItsCells(barn));
}

TEST_F(LargeItems, AChestsLastRewardTakesItsCellOnlyWhereItFits) {
    Put("barn_chest", {4, 4});
    Get<IEntityController>().OpenCollection(4, 4).Forget();
    // On an empty board the barn takes the cell of the chest itself.
    EXPECT_EQ(At({4, 4}), "barn");
    Game.Wait(1);
    ClearBoard(Game);

    Put("barn_chest", {4, 4});
    // The berry is on the far corner of the block that would start at {4, 4}, so the barn has to
    // stand whole somewhere else.
    Put("berry_1", {5, 5});
    Get<IEntityController>().OpenCollection(4, 4).Forget();
    EXPECT_TRUE(StandsOnItsCells(Find("barn")));
    Game.Wait(1);
    ClearBoard(Game);

    Put("barn_chest", {4, 4});
    // With no free cell left the chest stays closed, and no reward appears.
    FillUp("berry_1");
    Get<IEntityController>().OpenCollection(4, 4).Forget();
    EXPECT_EQ(At({4, 4}), "barn_chest");
    EXPECT_EQ(Find("barn"), nullptr);
}

TEST_F(LargeItems, OneThatIsCreatedWhereItCannotStandMovesAsideOrWaits) {
    // From {9, 9} the block would reach to {10, 10}, where the barn cannot stand. With room
    // elsewhere it is moved aside.
    CreateEntitiesCommand onTheEdge{{{"barn", 1}}, {{"barn", {9, 9}}}, Cell{6, 6}};
    Run(onTheEdge);
    EXPECT_TRUE(StandsOnItsCells(Find("barn")));

    Game.Frames(1);
    ClearBoard(Game);
    FillUp("berry_1");
    // A single free cell lets the creation go ahead but cannot hold the barn, so it waits.
    RemoveEntity(Game, {9, 9});
    Run(onTheEdge);
    EXPECT_EQ(Find("barn")->Availability(), ObjectAvailability::Obstructed);
    EXPECT_TRUE(Map().CanPlaceObject(*Find("barn"), Find("barn")->Position(), false, true));
}

TEST_F(LargeItems, EachLevelKeepsItsOwnWaitingList) {
    Put("berry_1", {5, 5});
    int index = PutWaitingBarn({5, 5})->Index;
    std::string home = DescribeBoard(Game);
    Get<ObstructedEntitiesDataProvider>().Data->LevelId.clear();  // as earlier versions saved it
    SetCurrency(Game, "Soft", 1);
    Game.Restart();

    SwitchLevel(Game, kSecondLevel);
    // Sets the counter to the index of the barn, so that numbers of the two levels can coincide.
    // The berry here must not be taken for the waiting item of the other level.
    State().EntityIndex = index;
    EXPECT_EQ(Put("berry_2", {3, 3})->Availability(), ObjectAvailability::Available);
    Game.Restart();
    SwitchLevel(Game, "MainLevel");
    EXPECT_EQ(DescribeBoard(Game), home);
}

TEST_F(LargeItems, GiftsOfTwoLevelsKeepTheirOwnSources) {
    Get<MapLevelDataProvider>().TryCreateLevelData(kSecondLevel);
    auto& service = Get<IRewardObjectService>();
    auto here = service.Create({{"berry_1", 1}}, "found_here", RewardViewType::UFO);
    State().RewardObjects.push_back(here);
    State().RewardsToSpawn.push_back({here, ScreenCenterSpawnMethod{}});
    // Both gifts must have the same index, or the test would not show that their sources are kept
    // apart by level.
    ASSERT_EQ(service.CreateCrossMap(kSecondLevel, {{"berry_2", 1}}, "sent_there")->Index, here->Index);
    Game.Wait(1);
    Get<IEntityController>().SpawnWorldRewards(0).Forget();
    EXPECT_TRUE(Game.HasLogged("found_here"));

    SwitchLevel(Game, kSecondLevel);
    Game.Wait(1);
    Get<IEntityController>().SpawnWorldRewards(0).Forget();
    EXPECT_TRUE(Game.HasLogged("sent_there"));
}

}  // namespace
}  // namespace game
