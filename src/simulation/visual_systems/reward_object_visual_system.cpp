/*
 * Works through the queues of reward object views to create and to remove. DoUpdate starts
 * DrainQueues when there is work and no earlier pass is still running. The pass first spawns what
 * may be spawned, then destroys what must go. SpawnView adds a new view to SpawnedRewards, and the
 * removal takes it out again.
 */
#include "simulation/visual_systems/reward_object_visual_system.h"

#include "economy/reward_objects/i_reward_object_service.h"
#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "services/audio/audio_service.h"
#include "simulation/game_state.h"
#include "simulation/requests/take_first.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_drift.h"
#include "simulation/views/rewards/reward_object_view_base.h"

namespace game {

using namespace engine;

void RewardObjectVisualSystem::DoUpdate(float) {
    const bool hasWork = !_state.RewardsToSpawn.empty() || !_state.RewardsToRemove.empty();
    if (hasWork && !_busy) DrainQueues().Forget();
}

Task<> RewardObjectVisualSystem::DrainQueues() {
    // Stays raised until the coroutine ends, also across its awaits, so DoUpdate can't start a
    // second pass over the same queues.
    BusyFlag::Raised busy(_busy);
    auto& toSpawn = _state.RewardsToSpawn;
    // Runs from the back, so taking a request doesn't shift those still to be visited. The second
    // check is for a queue that shrank during an await.
    for (size_t i = toSpawn.size(); i-- > 0 && i < toSpawn.size();) {
        if (_rewardObjects.CanSpawnView(toSpawn[i])) co_await SpawnView(TakeAt(toSpawn, i));
    }
    auto& toRemove = _state.RewardsToRemove;
    while (!toRemove.empty()) {
        const Ref<RewardObjectViewBase> view = TakeAt(toRemove, toRemove.size() - 1).View;
        std::erase(_state.SpawnedRewards, view);
        if (view) view->DestroyView();
    }
}

Task<> RewardObjectVisualSystem::SpawnView(RewardObjectSpawnRequest request) {
    RewardObject& object = *request.Object;
    for (const auto& view : _state.SpawnedRewards) {
        if (view && view->Object == request.Object) {
            LogError(Format("View with same reward already spawned. Index: ({0})", object.Index));
        }
    }
    // Remembered so that the catch block destroys a view that was attached during this call, and
    // not one that the object had before.
    const Ref<RewardObjectViewBase> earlierView = object.View;
    try {
        Task<Ref<RewardObjectViewBase>> made = _rewardObjects.SpawnView(request);
        Ref<RewardObjectViewBase> view = co_await made;
        if (!view) co_return;
        _state.SpawnedRewards.push_back(view);
        auto* drift = view->Owner().Get<RewardObjectDrift>();
        if (drift && !request.IsInitial && std::holds_alternative<ScreenCenterSpawnMethod>(request.Method))
            drift->Begin();
    } catch (...) {
        // The object stays in the save, and will be shown after the next load.
        LogException(std::current_exception(), Format("the view of reward object {0}", object.Index));
        if (object.View && object.View != earlierView) object.View->Destroy();
        co_return;
    }
    _state.IsDirty = true;
    if (!request.IsInitial) _audio.PlayRewardObjectAppear(object.ViewType);
}

}  // namespace game
