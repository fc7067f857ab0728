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

// A running job of a super worker: it drains its own time and that of the target's timer together.
struct SuperWorkerTask {
    EntityPtr WorkerEntity;
    EntityPtr TargetEntity;
    // The views may go before the job ends: compare by the entities.
    engine::Ref<GameEntityView> Worker;
    engine::Ref<GameEntityView> Target;
    SuperWorkerComponent* WorkerComponent = nullptr;
    IUpdatableEntity* TargetUpdatable = nullptr;
    float WorkerResultTime = 0;  // what each has left after the job
    float TargetResultTime = 0;
    float WorkerSpeed = 0;                    // timer seconds a real second
    std::shared_ptr<IMapObject> Placeholder;  // keeps the super worker's cell meanwhile
    RECORD(SuperWorkerTask, WorkerEntity, TargetEntity, WorkerResultTime, TargetResultTime, WorkerSpeed)
};

}  // namespace game
