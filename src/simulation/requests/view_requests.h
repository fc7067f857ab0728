/*
 * Each struct is one entry of a GameState queue and joins what is to change with the details of
 * how. For spawning, updating and destroying entity views, the how is a variant: a rule picks an
 * alternative, and the visual system that drains the queue plays it. Adding an entry changes
 * nothing on the screen by itself.
 */
#pragma once

#include <memory>

#include "simulation/requests/reward_object_spawn_methods.h"
#include "simulation/requests/view_destroy_methods.h"
#include "simulation/requests/view_spawn_methods.h"
#include "simulation/requests/view_update_methods.h"

// The requests that rules put into the queues of the game state, to change what the player sees:
//
//     state.ViewsToUpdate.push_back({entity, MoveCameraUpdateMethod{}});
namespace game {

class RewardObjectViewBase;
struct EntityOfferConfig;
struct RewardObject;

struct ViewSpawnRequest {
    EntityPtr Entity;
    ViewSpawnMethod SpawnMethod;
};

struct ViewUpdateRequest {
    EntityPtr Entity;
    ViewUpdateMethod UpdateMethod;
};

struct ViewDestroyRequest {
    // Names the view itself, not its entity.
    engine::Ref<GameEntityView> EntityView;
    ViewDestroyMethod DestroyMethod;
};

struct ViewUpdateObstructedRequest {
    EntityPtr Entity;
    bool IsObstructed = false;
};

struct AttachWorkerRequest {
    EntityPtr Entity;
    int WorkersCount = 0;
};

struct RemoveWorkerRequest {
    engine::Ref<GameEntityView> View;
};

struct SuperWorkerRequest {
    EntityPtr SuperWorker;
    EntityPtr Target;
};

struct RewardObjectSpawnRequest {
    // Shared ownership keeps the object alive while queued.
    std::shared_ptr<RewardObject> Object;
    RewardObjectSpawnMethod Method;
    bool IsInitial = false;
    bool IsForced = false;
};

struct RewardObjectDestroyRequest {
    engine::Ref<RewardObjectViewBase> View;
};

struct OfferRequest {
    engine::Vector2Int Position;
    // Not owned: the config must outlive the request.
    const EntityOfferConfig* Offer = nullptr;
};

}  // namespace game
