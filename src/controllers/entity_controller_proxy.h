/*
 * Lets callers use the entity actions as ordinary methods, without knowing which class answers
 * them. The proxy depends on the router alone, and holds neither board nor game state. All methods
 * return a task without a value, so what came of an action has to be read from the game state.
 */
#pragma once

#include "controllers/i_entity_controller.h"

namespace game {

class IAppRouter;

// Turns each call into a route. So anyone can use it, even before the game's scene has created the controller.
class EntityControllerProxy final : public IEntityController {
public:
    // Only a reference is kept, so the router must outlive the proxy.
    explicit EntityControllerProxy(IAppRouter& router) : _router(router) {}

    engine::Task<> ActivateEntity(int x, int y) override;
    // With a universal item, the action ends once the question is shown. The merge itself follows
    // later, if the player confirms.
    engine::Task<> PerformMerge(int x, int y) override;
    // The end of the task doesn't mean that the drop was accepted. A cleared MovingEntity in the
    // game state tells that.
    engine::Task<> Move(int oldX, int oldY, int x, int y) override;
    engine::Task<> CollectEntities(int x, int y, bool force) override;
    engine::Task<> StartProducing(int x, int y) override;
    engine::Task<> FinishProducing(int x, int y) override;
    engine::Task<> FinishSourceGenerator(int x, int y) override;
    engine::Task<> ProcessProductProducer(int x, int y) override;
    engine::Task<> CollectManufacturingGoods(int x, int y) override;
    engine::Task<> CollectAviaryProducts(int x, int y) override;
    engine::Task<> OpenCollection(int x, int y) override;
    engine::Task<> SpawnWorldRewards(int rewardIndex) override;
    engine::Task<> CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay) override;
    engine::Task<> ReplaceObsoleteEntity(int x, int y) override;
    engine::Task<> UnlockArea(int areaIndex) override;
    engine::Task<> AddPartToHouse(int x, int y) override;
    engine::Task<> CollectBuiltHouseRewards(int x, int y) override;
    engine::Task<> UpgradeHouse(int partX, int partY, int houseX, int houseY) override;
    engine::Task<> StartCharacterProducing(int x, int y, std::string productID) override;
    engine::Task<> FinishCharacterProducing(int x, int y) override;
    engine::Task<> CollectCharacterExploredRewards(int x, int y) override;
    engine::Task<> FinishUpgradeAviary(int x, int y) override;
    engine::Task<> AddEntityToAviary(int x, int y, bool openWindow, bool requestConfirm) override;
    engine::Task<> CollectEntityExplorationReward(std::string entityId,
                                                  engine::Ref<engine::Object> sourceTransform) override;

private:
    IAppRouter& _router;
};

}  // namespace game
