#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace engine {
class Object;
}

namespace game {

// The player's operations on the board. (x, y) is a cell: each action uses the entity that is there when it runs.
class IEntityController {
public:
    virtual ~IEntityController() = default;

    // ---- the board
    // Starts the timer of an entity that is not active yet, with workers or for its price.
    virtual engine::Task<> ActivateEntity(int x, int y) = 0;
    // Merges the present group of the game state onto this cell.
    virtual engine::Task<> PerformMerge(int x, int y) = 0;
    // The drop of a dragged entity: it is used on the entity below, or else moved.
    virtual engine::Task<> Move(int oldX, int oldY, int x, int y) = 0;
    // Without force, a collectable that can still be merged isn't collected.
    virtual engine::Task<> CollectEntities(int x, int y, bool force) = 0;

    // ---- production
    virtual engine::Task<> StartProducing(int x, int y) = 0;
    virtual engine::Task<> FinishProducing(int x, int y) = 0;
    virtual engine::Task<> FinishSourceGenerator(int x, int y) = 0;
    virtual engine::Task<> ProcessProductProducer(int x, int y) = 0;
    virtual engine::Task<> CollectManufacturingGoods(int x, int y) = 0;
    virtual engine::Task<> CollectAviaryProducts(int x, int y) = 0;

    // ---- rewards and areas
    virtual engine::Task<> OpenCollection(int x, int y) = 0;
    // The index is that of the view in GameState::SpawnedRewards.
    virtual engine::Task<> SpawnWorldRewards(int rewardIndex) = 0;
    virtual engine::Task<> CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay) = 0;
    virtual engine::Task<> ReplaceObsoleteEntity(int x, int y) = 0;
    virtual engine::Task<> UnlockArea(int areaIndex) = 0;

    // ---- houses, characters, aviaries and the items book
    virtual engine::Task<> AddPartToHouse(int x, int y) = 0;
    virtual engine::Task<> CollectBuiltHouseRewards(int x, int y) = 0;
    virtual engine::Task<> UpgradeHouse(int partX, int partY, int houseX, int houseY) = 0;
    virtual engine::Task<> StartCharacterProducing(int x, int y, std::string productID) = 0;
    virtual engine::Task<> FinishCharacterProducing(int x, int y) = 0;
    virtual engine::Task<> CollectCharacterExploredRewards(int x, int y) = 0;
    virtual engine::Task<> FinishUpgradeAviary(int x, int y) = 0;
    virtual engine::Task<> AddEntityToAviary(int x, int y, bool openWindow, bool requestConfirm) = 0;
    // When it is called by its route, nothing flies, because a route can't carry an object. Windows call
    // ExplorationRewardActions instead.
    virtual engine::Task<> CollectEntityExplorationReward(std::string entityId,
                                                          engine::Ref<engine::Object> sourceTransform) = 0;
};

}  // namespace game
