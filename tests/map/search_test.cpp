/*
 * Searches for entities and marks blockers on an emptied board, then looks for the tutorial hand
 * below the views of the entities. Entities must be put on the board before a search, and the game
 * must run on before the camera and the hand are checked, since both change over time.
 */
#include "engine/container/container.h"
#include "engine/scene/object.h"
#include "features/buildings/i_house_service.h"
#include "map/camera/camera_root.h"
#include "map/i_blocked_entities_marker_service.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"
#include "tutorial/helper/tutorial_marker.h"

using namespace engine;
using namespace game;

namespace {

class EntitySearchTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        ClearBoard(Game);
    }
    // Two frames pass before the entity is returned, as the tests go on to use its view.
    EntityPtr Put(std::string_view id, Vector2Int cell) {
        EntityPtr entity = PutEntity(Game, cell, id);
        Game.Frames(2);
        return entity;
    }
};

TEST_F(EntitySearchTest, TheViewFliesAndAHandPointsForAMoment) {
    auto isMarked = [](const EntityPtr& entity) { return entity->View->Owner().GetBelow<TutorialMarker>() != nullptr; };
    auto distanceTo = [&](const EntityPtr& entity) {
        return Vector2::Distance(Get<CameraRoot>().Owner().Position().XY(), entity->View->Owner().Position().XY());
    };
    EXPECT_FALSE(Get<IEntitySearchService>().SearchEntity("tool_nobody_has"));
    EntityPtr seeds = Put("farm_apple_1", {5, 5}), tree = Put("farm_apple_3", {7, 8});
    Player.LookAt(Vector2Int{5, 5});
    // Both entities have ids with "apple" in them, and the search has to pick the tree at {7, 8}
    // over the seeds that the camera is looking at.
    EXPECT_TRUE(Get<IEntitySearchService>().SearchEntity("Apple"));
    Game.Wait(1.5f);
    EXPECT_TRUE(isMarked(tree) && !isMarked(seeds));
    EXPECT_LT(distanceTo(tree), 0.2f);
    Game.Wait(3);
    EXPECT_FALSE(isMarked(tree));
}

TEST_F(EntitySearchTest, TheHandOnABlockerGoesWithATapOnThatOneOnly) {
    EntityPtr blocker = Put("berry_1", {5, 5});
    Put("berry_2", {7, 8});
    Get<IBlockedEntitiesMarkerService>().ShowMarker({5, 5});
    // The repeated call must not add a second hand: one is left after the tap elsewhere, and none
    // after the tap on {5, 5}.
    Get<IBlockedEntitiesMarkerService>().ShowMarker({5, 5});
    for (auto [cell, hands] : {std::pair{Vector2Int{7, 8}, 1u}, {{5, 5}, 0u}}) {
        Player.TapCell(cell);
        Game.Wait(0.5f);
        EXPECT_EQ(blocker->View->Owner().AllBelow<TutorialMarker>().size(), hands);
    }
}

}  // namespace
