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

// The world of the loaded map. It contains only data. The same object is used as long as the game's scene: a travel
// clears it and fills it again.
class GameState {
public:
    GameState();
    ~GameState();
    GameState(const GameState&) = delete;

    // Prepares it for another map. The clocks, the counters and the two dirty flags keep their values.
    void Clear();

    // Empty when there is no worker group.
    std::span<const std::shared_ptr<Worker>> Workers() const;
    // Throws when there is no worker group.
    std::vector<std::shared_ptr<Worker>>& Updatables();

    // ---- the level
    bool IsInitialized = false;  // systems run only when this is true
    engine::DateTime TickTime;   // up to when the simulation has calculated
    engine::DateTime LastEnergyUpdateTime;
    int EntityIndex = 0;  // the next free indices
    int RewardObjectIndex = 0;
    game::Entities Entities;
    std::unique_ptr<game::WorkerGroup> WorkerGroup;
    std::vector<std::shared_ptr<SuperWorkerTask>> SuperWorkerTasks;
    std::vector<std::shared_ptr<Area>> Areas;
    std::vector<std::shared_ptr<RewardObject>> RewardObjects;
    std::vector<std::shared_ptr<ExtendedRewardObject>> CurrentCrossMapRewardObjects;

    // ---- changes of the map that the next load must apply
    std::vector<int> AreasToMigrate;
    std::vector<PersistentEntitySpawnRequest> EntityMigrationRequests;

    // ---- what has changed
    EntityDirtyCollection DirtyStates;
    bool IsDirty = false;  // set this after every change outside a command that DirtyStates doesn't cover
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
    engine::Ref<GameEntityView> DummyView;  // replaces a dragged auxiliary tool
    bool IsDragging() const { return MovingEntity || MovingReward || MovingFloating || MovingOffer || DummyView; }
    bool ResetMovingEntity = false;  // the move system must put the dragged entity back
    game::Entities EntitiesToMerge;
    bool MergeValid = false;
    bool ClearMerge = false;        // the merge systems must forget the present merge
    bool IsClickAvailable = false;  // no system has used this frame's tap yet
    bool IsMoveAvailable = false;
    bool EntityClicked = false;
    bool IsInRemovingMode = false;

private:
    void DestroyViews();
    void DropRequests();
    void DropInteraction();
};

}  // namespace game
