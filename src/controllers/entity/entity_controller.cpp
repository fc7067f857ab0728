/*
 * Connects the entity routes to the objects that do the work. The constructor registers a handler
 * for each route key, and each handler passes its arguments on to one action class or service and
 * returns the task it gets. No game rules are kept here, so a change in behaviour belongs in the
 * class behind the handler. A new route needs a handler and its registration, unless it comes in
 * with the features.
 */
#include "controllers/entity/entity_controller.h"

#include "controllers/entity/activation_actions.h"
#include "controllers/entity/area_actions.h"
#include "controllers/entity/collect_actions.h"
#include "controllers/entity/merge_actions.h"
#include "controllers/entity/move_actions.h"
#include "controllers/entity/obsolete_actions.h"
#include "controllers/entity/reward_actions.h"
#include "controllers/entity_routes.h"
#include "features/production/i_producing_service.h"
#include "framework/routes/app_router.h"

namespace game {

using namespace engine;

// The action objects are kept by reference and have to outlive the controller.
EntityController::EntityController(AppRouter& router, ActivationActions& activation, MergeActions& merging,
                                   MoveActions& moving, CollectActions& collecting, IProducingService& production,
                                   RewardActions& rewards, ObsoleteActions& obsolete, AreaActions& areas,
                                   All<BoundRoute> features)
    : BaseController(router, typeid(EntityController)),
      _activation(activation),
      _merging(merging),
      _moving(moving),
      _collecting(collecting),
      _production(production),
      _rewards(rewards),
      _obsolete(obsolete),
      _areas(areas) {
    using namespace entity_routes;
    AddAction(kActivateEntity, &EntityController::ActivateEntity);
    AddAction(kPerformMerge, &EntityController::PerformMerge);
    AddAction(kMove, &EntityController::Move);
    AddAction(kCollectEntities, &EntityController::CollectEntities);

    AddAction(kStartProducing, &EntityController::StartProducing);
    // Five routes share this handler. The production service is given just the cell, so it can't
    // tell by which route a call came. A route that should behave differently needs a handler of
    // its own.
    AddAction(kFinishProducing, &EntityController::FinishProducing);
    AddAction(kFinishSourceGenerator, &EntityController::FinishProducing);
    AddAction(kProcessProductProducer, &EntityController::FinishProducing);
    AddAction(kCollectManufacturingGoods, &EntityController::FinishProducing);
    AddAction(kCollectAviaryProducts, &EntityController::FinishProducing);

    AddAction(kOpenCollection, &EntityController::OpenCollection);
    AddAction(kSpawnWorldRewards, &EntityController::SpawnWorldRewards);
    AddAction(kCreateResourceFromFloatingGift, &EntityController::CreateResourceFromFloatingGift);
    AddAction(kReplaceObsoleteEntity, &EntityController::ReplaceObsoleteEntity);
    AddAction(kUnlockArea, &EntityController::UnlockArea);
    // These routes arrive already bound, so they need no method in this class. They are added
    // after the controller's own.
    AddActions(features);
}

// Like the handlers below, this is not a coroutine: it returns the action's task as it is, so an
// exception in that task reaches whoever awaits it.
Task<> EntityController::ActivateEntity(int x, int y) { return _activation.ActivateEntity(x, y); }

Task<> EntityController::PerformMerge(int x, int y) { return _merging.PerformMerge(x, y); }

// The old cell comes first, then the new one. All four are ints, so the compiler won't notice if
// the pairs are swapped.
Task<> EntityController::Move(int oldX, int oldY, int x, int y) { return _moving.Move(oldX, oldY, x, y); }

// The force flag is passed through unchanged; CollectActions decides what it means for the type of
// the item.
Task<> EntityController::CollectEntities(int x, int y, bool force) { return _collecting.CollectEntities(x, y, force); }

Task<> EntityController::StartProducing(int x, int y) { return _production.StartProducing(x, y); }

Task<> EntityController::FinishProducing(int x, int y) { return _production.FinishProducing(x, y); }

Task<> EntityController::OpenCollection(int x, int y) { return _rewards.OpenCollection(x, y); }

// Takes the index of a reward, where most handlers take a cell.
Task<> EntityController::SpawnWorldRewards(int rewardIndex) { return _rewards.SpawnWorldRewards(rewardIndex); }

Task<> EntityController::CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay) {
    // The string is this handler's own copy and isn't needed after the call, so it is moved on.
    return _rewards.CreateResourceFromFloatingGift(std::move(resourceId), x, y, delay);
}

Task<> EntityController::ReplaceObsoleteEntity(int x, int y) { return _obsolete.ReplaceObsoleteEntity(x, y); }

Task<> EntityController::UnlockArea(int areaIndex) { return _areas.UnlockArea(areaIndex); }

}  // namespace game
