#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "framework/routes/base_controller.h"

namespace game {

class ActivationActions;
class AppRouter;
class AreaActions;
class CollectActions;
class IProducingService;
class MergeActions;
class MoveActions;
class ObsoleteActions;
class RewardActions;

// Answers the routes of IEntityController, which says what each does. The work is done by a class for each topic; a
// feature brings its own with BindRoute. Actions are not queued: each looks at the board as it is when it runs.
class EntityController final : public BaseController {
public:
    EntityController(AppRouter& router, ActivationActions& activation, MergeActions& merging, MoveActions& moving,
                     CollectActions& collecting, IProducingService& production, RewardActions& rewards,
                     ObsoleteActions& obsolete, AreaActions& areas, engine::All<BoundRoute> features);

    engine::Task<> ActivateEntity(int x, int y);
    engine::Task<> PerformMerge(int x, int y);
    engine::Task<> Move(int oldX, int oldY, int x, int y);
    engine::Task<> CollectEntities(int x, int y, bool force);

    engine::Task<> StartProducing(int x, int y);
    // Also answers the routes named after a kind of producer.
    engine::Task<> FinishProducing(int x, int y);

    engine::Task<> OpenCollection(int x, int y);
    engine::Task<> SpawnWorldRewards(int rewardIndex);
    engine::Task<> CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay);
    engine::Task<> ReplaceObsoleteEntity(int x, int y);
    engine::Task<> UnlockArea(int areaIndex);

private:
    ActivationActions& _activation;
    MergeActions& _merging;
    MoveActions& _moving;
    CollectActions& _collecting;
    IProducingService& _production;
    RewardActions& _rewards;
    ObsoleteActions& _obsolete;
    AreaActions& _areas;
};

}  // namespace game
