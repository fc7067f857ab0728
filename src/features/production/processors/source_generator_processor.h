#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/worked_source_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class ICommandsProcessor;
class IEventProvider;
class IWorkerAssignmentService;
class ProducingHelper;

// Gives charge after charge and is never used up. Its rest is started like a charge.
class SourceGeneratorProcessor final : public WorkedSourceProcessor {
public:
    SourceGeneratorProcessor(ICommandsProcessor& commands, IEventProvider& events, IWorkerAssignmentService& workers,
                             ProducingHelper& helper)
        : WorkedSourceProcessor(commands, events, workers, helper) {}

    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    void OnStarted(const GameEntity& entity) override;
};

}  // namespace game
