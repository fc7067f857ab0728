#pragma once

#include <optional>

#include "engine/time/time_span.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/entity_component.h"
#include "simulation/workers/completed_task_data.h"

namespace game {

// The rules for this kind of entity set its total time.
struct ManualUpdatableComponent : EntityComponent, IUpdatableEntity {};

// Its total time is the Duration in the entity's IHasDuration.
struct UpdatableByLevelComponent : EntityComponent, IUpdatableEntity {};

struct TemporaryEntityComponent : EntityComponent {
    engine::TimeSpan TotalTime;
    engine::TimeSpan TimeLeft;
    bool LifetimeIsLiveOpsTime = false;  // it ends with the running event, instead of counting down
};

struct SuperWorkerComponent : EntityComponent {
    float TotalTime = 0;
    float TimeLeft = 0;
    float SpendTime = 0;
    std::optional<CompletedSuperWorkerTaskData> CompletedTaskData;
};

}  // namespace game
