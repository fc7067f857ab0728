#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class ICommandsProcessor;
class IEventProvider;
class IWorkerAssignmentService;
class ProducingHelper;

// A producer that is started for a price and tended by workers. The kinds differ in how they are collected.
class WorkedSourceProcessor : public IProducingProcessor {
public:
    WorkedSourceProcessor(ICommandsProcessor& commands, IEventProvider& events, IWorkerAssignmentService& workers,
                          ProducingHelper& helper)
        : _commands(commands), _events(events), _workers(workers), _helper(helper) {}

    bool CanStart(const GameEntity& entity) const override;
    engine::Task<> ProcessStart(EntityPtr entity) override;

protected:
    // False when the timer runs without a worker.
    virtual bool NeedsWorker(const GameEntity&) const { return true; }
    // Called when production runs and has been paid for.
    virtual void OnStarted(const GameEntity&) {}

    ICommandsProcessor& _commands;
    IEventProvider& _events;
    IWorkerAssignmentService& _workers;
    ProducingHelper& _helper;
};

}  // namespace game
