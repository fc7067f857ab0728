#pragma once

#include <memory>

#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntityView;
class IMapObject;
struct IUpdatableEntity;
struct SuperWorkerComponent;

// A super worker's present task: it uses up his own time and that of the target's timer together.
struct SuperWorkerTask {
    EntityPtr WorkerEntity;
    EntityPtr TargetEntity;
    // The views may be destroyed before the task ends, so compare the entities.
    engine::Ref<GameEntityView> Worker;
    engine::Ref<GameEntityView> Target;
    SuperWorkerComponent* WorkerComponent = nullptr;
    IUpdatableEntity* TargetUpdatable = nullptr;
    float WorkerResultTime = 0;  // how much time each has left after the task
    float TargetResultTime = 0;
    float WorkerSpeed = 0;                    // how many seconds of the timer pass in a real second
    std::shared_ptr<IMapObject> Placeholder;  // reserves the super worker's cell meanwhile
    RECORD(SuperWorkerTask, WorkerEntity, TargetEntity, WorkerResultTime, TargetResultTime, WorkerSpeed)
};

}  // namespace game
