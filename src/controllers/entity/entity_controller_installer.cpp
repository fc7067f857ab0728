/*
 * Fills the container with the classes that answer the entity routes, and ties each route to a
 * method. An action class is bound once, just before the routes that use it, and one class can
 * answer several routes, as RewardActions does. The controller takes no part in this beyond
 * receiving the bound routes as its topics.
 */
#include "controllers/entity/entity_controller_installer.h"

#include "controllers/entity/activation_actions.h"
#include "controllers/entity/area_actions.h"
#include "controllers/entity/collect_actions.h"
#include "controllers/entity/entity_controller.h"
#include "controllers/entity/merge_actions.h"
#include "controllers/entity/move_actions.h"
#include "controllers/entity/reward_actions.h"
#include "controllers/entity_routes.h"
#include "features/production/i_producing_service.h"
#include "framework/routes/bind_route.h"

namespace game {

using namespace engine;

void InstallEntityController(Container& container) {
    using namespace entity_routes;
    container.Bind<EntityController>().Eager();  // eager, because only routes use it, and no constructor asks for it

    container.Bind<ActivationActions>();
    BindRoute(container, kActivateEntity, &ActivationActions::ActivateEntity);
    container.Bind<MergeActions>();
    BindRoute(container, kPerformMerge, &MergeActions::PerformMerge);
    container.Bind<MoveActions>();
    BindRoute(container, kMove, &MoveActions::Move);
    container.Bind<CollectActions>();
    BindRoute(container, kCollectEntities, &CollectActions::CollectEntities);

    // The producing service is used here but not bound here, so its binding has to come from
    // elsewhere.
    BindRoute(container, kStartProducing, &IProducingService::StartProducing);
    // Five routes end in the same method, which gets just the cell and can't tell from its
    // arguments which route was run. The list needs one common type, so a route of another type
    // must get its own BindRoute call.
    for (const auto& finish : {kFinishProducing, kFinishSourceGenerator, kProcessProductProducer,
                               kCollectManufacturingGoods, kCollectAviaryProducts}) {
        BindRoute(container, finish, &IProducingService::FinishProducing);
    }

    container.Bind<RewardActions>();
    BindRoute(container, kOpenCollection, &RewardActions::OpenCollection);
    BindRoute(container, kSpawnWorldRewards, &RewardActions::SpawnWorldRewards);
    BindRoute(container, kCreateResourceFromFloatingGift, &RewardActions::CreateResourceFromFloatingGift);
    container.Bind<AreaActions>();
    BindRoute(container, kUnlockArea, &AreaActions::UnlockArea);
}

}  // namespace game
