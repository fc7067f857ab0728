#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
}

namespace game {

struct WorkerAnimationData {
    std::vector<engine::Ref<engine::Object>> Positions;  // the place where each worker stands
    float SpawnDelay = 0;
    RECORD(WorkerAnimationData, Positions, SpawnDelay)
};

// Implemented by visuals that know where their workers stand.
class IWorkerAnimationDataProvider {
public:
    virtual const WorkerAnimationData& GetWorkerAnimationData() const = 0;

protected:
    ~IWorkerAnimationDataProvider() = default;
};

}  // namespace game
