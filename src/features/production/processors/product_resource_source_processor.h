#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/worked_source_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ICommandsProcessor;
class IEventProvider;
class IWorkerAssignmentService;
class ProducingHelper;

// A source that grows again by itself after each harvest. Only its last level costs something and needs a worker.
class ProductResourceSourceProcessor final : public WorkedSourceProcessor {
public:
    ProductResourceSourceProcessor(ICommandsProcessor& commands, IEventProvider& events,
                                   IWorkerAssignmentService& workers, ProducingHelper& helper)
        : WorkedSourceProcessor(commands, events, workers, helper) {}

    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    engine::Task<> Harvest(EntityPtr entity);
    engine::Task<> UseUp(EntityPtr entity);
};

}  // namespace game
