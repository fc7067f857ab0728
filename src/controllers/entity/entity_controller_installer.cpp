#include "controllers/entity/entity_controller_installer.h"

#include "controllers/entity/activation_actions.h"
#include "controllers/entity/area_actions.h"
#include "controllers/entity/collect_actions.h"
#include "controllers/entity/entity_controller.h"
#include "controllers/entity/merge_actions.h"
#include "controllers/entity/move_actions.h"
#include "controllers/entity/obsolete_actions.h"
#include "controllers/entity/reward_actions.h"
#include "engine/container/container.h"

namespace game {

using namespace engine;

void InstallEntityController(Container& container) {
    container.Bind<ActivationActions>();
    container.Bind<MergeActions>();
    container.Bind<MoveActions>();
    container.Bind<CollectActions>();
    container.Bind<RewardActions>();
    container.Bind<ObsoleteActions>();
    container.Bind<AreaActions>();
    container.Bind<EntityController>().Eager();  // nobody asks for it: the routes find it
}

}  // namespace game
