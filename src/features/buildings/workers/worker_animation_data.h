#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

struct WorkerAnimationData {
    std::vector<engine::Ref<engine::Object>> Positions;  // one standing place for each worker
    float SpawnDelay = 0;
    RECORD(WorkerAnimationData, Positions, SpawnDelay)
};

// An entity's visual that says where its workers stand.
class IWorkerAnimationDataProvider {
public:
    virtual const WorkerAnimationData& GetWorkerAnimationData() const = 0;

protected:
    ~IWorkerAnimationDataProvider() = default;
};

}  // namespace game
