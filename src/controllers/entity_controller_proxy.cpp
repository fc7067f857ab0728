/*
 * Sends every call of the entity interface to the router. Each method builds a route from its
 * arguments, runs it and returns the router's task, so the caller can wait for the action. Nothing
 * is checked or changed on the way: cells, indices and IDs are judged by the class that answers. A
 * new function needs its route, its method here and a binding to a handler.
 */
#include "controllers/entity_controller_proxy.h"

#include "controllers/entity_routes.h"
#include "framework/routes/i_app_router.h"

namespace game {

using namespace engine;

Task<> EntityControllerProxy::ActivateEntity(int x, int y) { return _router.Run(entity_routes::kActivateEntity(x, y)); }

Task<> EntityControllerProxy::PerformMerge(int x, int y) { return _router.Run(entity_routes::kPerformMerge(x, y)); }

// The old cell comes first, then the new one. All four are plain ints, so the compiler won't
// notice a swap.
Task<> EntityControllerProxy::Move(int oldX, int oldY, int x, int y) {
    return _router.Run(entity_routes::kMove(oldX, oldY, x, y));
}

Task<> EntityControllerProxy::CollectEntities(int x, int y, bool force) {
    return _router.Run(entity_routes::kCollectEntities(x, y, force));
}

Task<> EntityControllerProxy::StartProducing(int x, int y) { return _router.Run(entity_routes::kStartProducing(x, y)); }

// This and the next four methods keep their own routes, though the installer binds all five to the
// same FinishProducing.
Task<> EntityControllerProxy::FinishProducing(int x, int y) {
    return _router.Run(entity_routes::kFinishProducing(x, y));
}

Task<> EntityControllerProxy::FinishSourceGenerator(int x, int y) {
    return _router.Run(entity_routes::kFinishSourceGenerator(x, y));
}

Task<> EntityControllerProxy::ProcessProductProducer(int x, int y) {
    return _router.Run(entity_routes::kProcessProductProducer(x, y));
}

Task<> EntityControllerProxy::CollectManufacturingGoods(int x, int y) {
    return _router.Run(entity_routes::kCollectManufacturingGoods(x, y));
}

Task<> EntityControllerProxy::CollectAviaryProducts(int x, int y) {
    return _router.Run(entity_routes::kCollectAviaryProducts(x, y));
}

Task<> EntityControllerProxy::OpenCollection(int x, int y) { return _router.Run(entity_routes::kOpenCollection(x, y)); }

// The index is looked up when the action runs, so it must still fit the list of spawned rewards at
// that time.
Task<> EntityControllerProxy::SpawnWorldRewards(int rewardIndex) {
    return _router.Run(entity_routes::kSpawnWorldRewards(rewardIndex));
}

Task<> EntityControllerProxy::CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay) {
    return _router.Run(entity_routes::kCreateResourceFromFloatingGift(resourceId, x, y, delay));
}

Task<> EntityControllerProxy::ReplaceObsoleteEntity(int x, int y) {
    return _router.Run(entity_routes::kReplaceObsoleteEntity(x, y));
}

Task<> EntityControllerProxy::UnlockArea(int areaIndex) { return _router.Run(entity_routes::kUnlockArea(areaIndex)); }

// A drop doesn't pass through here. MoveActions calls the house actions itself, with the cell of
// the dragged part and not that of the house.
Task<> EntityControllerProxy::AddPartToHouse(int x, int y) { return _router.Run(entity_routes::kAddPartToHouse(x, y)); }

Task<> EntityControllerProxy::CollectBuiltHouseRewards(int x, int y) {
    return _router.Run(entity_routes::kCollectBuiltHouseRewards(x, y));
}

// The part comes before the house, the same order in which MoveActions hands over the old and the
// new cell of a drag.
Task<> EntityControllerProxy::UpgradeHouse(int partX, int partY, int houseX, int houseY) {
    return _router.Run(entity_routes::kUpgradeHouse(partX, partY, houseX, houseY));
}

Task<> EntityControllerProxy::StartCharacterProducing(int x, int y, std::string productID) {
    return _router.Run(entity_routes::kStartCharacterProducing(x, y, productID));
}

Task<> EntityControllerProxy::FinishCharacterProducing(int x, int y) {
    return _router.Run(entity_routes::kFinishCharacterProducing(x, y));
}

Task<> EntityControllerProxy::CollectCharacterExploredRewards(int x, int y) {
    return _router.Run(entity_routes::kCollectCharacterExploredRewards(x, y));
}

Task<> EntityControllerProxy::FinishUpgradeAviary(int x, int y) {
    return _router.Run(entity_routes::kFinishUpgradeAviary(x, y));
}

// Takes a single cell and two flags, whereas a drop calls the aviary actions directly with both
// the item's cell and the aviary's.
Task<> EntityControllerProxy::AddEntityToAviary(int x, int y, bool openWindow, bool requestConfirm) {
    return _router.Run(entity_routes::kAddEntityToAviary(x, y, openWindow, requestConfirm));
}

// The entity is named by its ID and not by a cell, unlike in most calls here.
Task<> EntityControllerProxy::CollectEntityExplorationReward(std::string entityId, Ref<Object> sourceTransform) {
    return _router.Run(entity_routes::kCollectEntityExplorationReward(entityId, sourceTransform));
}

}  // namespace game
