/*
 * Gives access to the level's workers and resets the shared state of the level. Clear empties the
 * entities and workers first, then disposes of the areas and destroys the views. The queued
 * requests are dropped after that, so requests that were added during the teardown go too.
 */
#include "simulation/game_state.h"

#include <ranges>
#include <stdexcept>

#include "engine/scene/object.h"
#include "map/areas/area.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"
#include "simulation/views/offer_object_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "simulation/workers/worker_group.h"

namespace game {

GameState::GameState() = default;
GameState::~GameState() = default;

// Without a worker group there is simply nothing to loop over, while Updatables throws, because it
// must return a reference to a real list. The span refers to the group's own list, so don't keep
// it beyond a change of that list or a Clear.
std::span<const std::shared_ptr<Worker>> GameState::Workers() const {
    if (!WorkerGroup) return {};
    return WorkerGroup->Workers;
}

std::vector<std::shared_ptr<Worker>>& GameState::Updatables() {
    if (!WorkerGroup) throw std::logic_error("The level has no worker group before its worker init service has run.");
    return WorkerGroup->Updatables;
}

void GameState::Clear() {
    IsInitialized = false;
    Entities.clear();
    WorkerGroup = nullptr;
    RewardObjects.clear();
    AreasToMigrate.clear();
    EntityMigrationRequests.clear();
    // The list is moved out first, so code that runs during Dispose already finds Areas empty.
    for (const auto& area : std::exchange(Areas, {})) area->Dispose();
    DestroyViews();
    DropRequests();
    SuperWorkerTasks.clear();
    DirtyStates.Clear();
    DropInteraction();
}

// The lists are emptied before the views are destroyed, because a view may search the list for itself.
void GameState::DestroyViews() {
    for (const auto& view : std::exchange(SpawnedViews, {})) {
        if (view) view->Destroy();
    }
    for (const auto& view : std::exchange(SpawnedRewards, {})) {
        if (view) view->Owner().Destroy();
    }
    for (const auto& view : std::exchange(SpawnedOffers, {})) {
        if (view) view->OnDestroyCallback();
    }
    const auto levelObjects = std::exchange(LevelObjectViews, {});
    // The last view in the list is cleaned up first: A, B, C go in the order C, B, A.
    for (const auto& view : std::views::reverse(levelObjects)) {
        if (view) view->Cleanup();
    }
    WorkerViews.clear();  // they were children of the entities' views, which are destroyed
}

void GameState::DropRequests() {
    ViewsToSpawn.clear();
    ViewsToUpdate.clear();
    ViewsToRemove.clear();
    ViewsToUpdateObstructed.clear();
    WorkersToSpawn.clear();
    WorkersToRemove.clear();
    SuperWorkersToAssign.clear();
    RewardsToSpawn.clear();
    RewardsToRemove.clear();
    OffersToSpawn.clear();
}

void GameState::DropInteraction() {
    MovingEntity = nullptr;
    MovingReward = nullptr;
    MovingFloating = nullptr;
    MovingOffer = nullptr;
    ResetMovingEntity = false;
    EntitiesToMerge.clear();
    MergeValid = false;
    ClearMerge = false;
    IsClickAvailable = false;
    IsInRemovingMode = false;
    CurrentCrossMapRewardObjects.clear();
}

}  // namespace game
