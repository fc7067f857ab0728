/*
 * Fills the running game's state with requests and references, clears it and checks what is left:
 * the lists, the moving entity and the view go, while the tick time, the entity counter and the
 * dirty flag stay.
 */
#include "simulation/game_state.h"

#include "save/game_state/persistent_game_state_data.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/game_entity_view.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

using ClearedLevel = EntityGameTest;

TEST_F(ClearedLevel, KeepsItsClockAndCountersButNothingThatPointsToAView) {
    Game.Frames(2);
    GameState& state = State();
    // This shared pointer keeps the entity alive after Clear, so its view can still be asked for
    // below.
    EntityPtr entity = state.Entities.front();
    ASSERT_TRUE(entity->View);
    state.ViewsToUpdate.push_back({entity, MoveCameraUpdateMethod{}});
    state.SuperWorkersToAssign.push_back({entity, entity});
    state.OffersToSpawn.emplace_back();
    state.WorkerViews.emplace_back();
    state.EntityMigrationRequests.emplace_back();
    state.MovingEntity = entity;
    state.IsDirty = true;
    // The state is held by reference, so the values from before Clear have to be copied here; read
    // later, they would only be compared with themselves.
    engine::DateTime tick = state.TickTime;
    int nextIndex = state.EntityIndex;

    state.Clear();
    Game.Frames(2);
    EXPECT_FALSE(entity->View);
    EXPECT_FALSE(state.MovingEntity);
    EXPECT_TRUE(state.ViewsToUpdate.empty());
    EXPECT_TRUE(state.SuperWorkersToAssign.empty());
    EXPECT_TRUE(state.OffersToSpawn.empty());
    EXPECT_TRUE(state.WorkerViews.empty());
    EXPECT_TRUE(state.EntityMigrationRequests.empty());
    EXPECT_TRUE(state.Workers().empty());
    // No system has run since then, so the empty level must not be saved.
    EXPECT_TRUE(state.IsDirty);
    EXPECT_EQ(state.TickTime, tick);
    EXPECT_EQ(state.EntityIndex, nextIndex);
}

}  // namespace
}  // namespace game
