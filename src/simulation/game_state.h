#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/scene/ref.h"
#include "engine/time/date_time.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
class FloatingView;
class GameEntityView;
class LevelObjectView;
class OfferObjectView;
class RewardObjectViewBase;
class WorkerGroup;
class WorkerView;
struct AttachWorkerRequest;
struct ExtendedRewardObject;
struct OfferRequest;
struct PersistentEntitySpawnRequest;
struct RemoveWorkerRequest;
struct RewardObject;
struct RewardObjectDestroyRequest;
struct RewardObjectSpawnRequest;
struct SuperWorkerRequest;
struct SuperWorkerTask;
struct ViewDestroyRequest;
struct ViewSpawnRequest;
struct ViewUpdateObstructedRequest;
struct ViewUpdateRequest;
struct Worker;

// The world of the loaded level: data only. One object serves the whole game scene; travel clears and refills it.
class GameState {
public:
    GameState();
    ~GameState();
    GameState(const GameState&) = delete;

    // Makes room for another level. The clocks, the counters and the two dirty flags stay.
    void Clear();

    // Empty while there is no worker group.
    std::span<const std::shared_ptr<Worker>> Workers() const;
    // Throws while there is no worker group.
    std::vector<std::shared_ptr<Worker>>& Updatables();

    // ---- the level
    bool IsInitialized = false;  // no system runs before
    engine::DateTime TickTime;   // the moment up to which the simulation has advanced
    engine::DateTime LastEnergyUpdateTime;
    int EntityIndex = 0;  // the next ones to hand out
    int RewardObjectIndex = 0;
    game::Entities Entities;
    std::unique_ptr<game::WorkerGroup> WorkerGroup;
    std::vector<std::shared_ptr<SuperWorkerTask>> SuperWorkerTasks;
    std::vector<std::shared_ptr<Area>> Areas;
    std::vector<std::shared_ptr<RewardObject>> RewardObjects;
    std::vector<std::shared_ptr<ExtendedRewardObject>> CurrentCrossMapRewardObjects;

    // ---- what a changed map asks of the next load
    std::vector<int> AreasToMigrate;
    std::vector<PersistentEntitySpawnRequest> EntityMigrationRequests;

    // ---- what has changed
    EntityDirtyCollection DirtyStates;
    bool IsDirty = false;  // something else has: set it after any such change outside a command
    bool NeedsSaving() const { return IsDirty || !DirtyStates.List().empty(); }
    bool IsObstructedEntitiesDirty = false;

    // ---- the queues that the visual systems drain (simulation/requests/view_requests.h)
    std::vector<ViewSpawnRequest> ViewsToSpawn;
    std::vector<ViewUpdateRequest> ViewsToUpdate;
    std::vector<ViewDestroyRequest> ViewsToRemove;
    std::vector<ViewUpdateObstructedRequest> ViewsToUpdateObstructed;
    std::vector<AttachWorkerRequest> WorkersToSpawn;
    std::vector<RemoveWorkerRequest> WorkersToRemove;
    std::vector<SuperWorkerRequest> SuperWorkersToAssign;
    std::vector<RewardObjectSpawnRequest> RewardsToSpawn;
    std::vector<RewardObjectDestroyRequest> RewardsToRemove;
    std::vector<OfferRequest> OffersToSpawn;

    // ---- the views that exist; the scene owns them
    std::vector<engine::Ref<GameEntityView>> SpawnedViews;
    std::vector<engine::Ref<RewardObjectViewBase>> SpawnedRewards;
    std::vector<engine::Ref<OfferObjectView>> SpawnedOffers;
    std::vector<engine::Ref<LevelObjectView>> LevelObjectViews;
    std::vector<engine::Ref<WorkerView>> WorkerViews;

    // ---- what the finger is doing
    EntityPtr MovingEntity;
    engine::Ref<RewardObjectViewBase> MovingReward;
    engine::Ref<FloatingView> MovingFloating;
    engine::Ref<OfferObjectView> MovingOffer;
    engine::Ref<OfferObjectView> SelectedFlyingOffer;
    engine::Ref<GameEntityView> DummyView;  // stands in for a dragged auxiliary tool
    bool IsDragging() const { return MovingEntity || MovingReward || MovingFloating || MovingOffer || DummyView; }
    bool ResetMovingEntity = false;  // asks the move system to put the dragged entity back
    game::Entities EntitiesToMerge;
    bool MergeValid = false;
    bool ClearMerge = false;        // asks the merge systems to drop the current merge
    bool IsClickAvailable = false;  // nobody has taken this frame's tap yet
    bool IsMoveAvailable = false;
    bool EntityClicked = false;
    bool IsInRemovingMode = false;

private:
    void DestroyViews();
    void DropRequests();
    void DropInteraction();
};

}  // namespace game
