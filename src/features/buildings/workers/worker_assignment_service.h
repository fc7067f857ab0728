/*
 * Puts the checks and the assignments for workers and super workers behind one interface. Callers
 * should check with HasWorkersFor or CanAssignWorker first, because AssignWorker doesn't repeat
 * that check.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IEventRouter;
class IWorkerToasts;
class MapLevelService;
class WorkerService;
struct SuperWorkerSettings;

// Holds no state of its own: counts and availability are read anew from the game state, the worker
// service and the level service. These are kept as references, so they must outlive this object.
class WorkerAssignmentService final : public IWorkerAssignmentService {
public:
    WorkerAssignmentService(ICommandsProcessor& commands, GameState& state, WorkerService& workers,
                            const SuperWorkerSettings& settings, engine::Lazy<IWorkerToasts> toasts,
                            IEventRouter& events, MapLevelService& levels)
        : _commands(commands),
          _state(state),
          _workers(workers),
          _settings(settings),
          _toasts(toasts),
          _events(events),
          _levels(levels) {}

    engine::Task<> AssignWorker(EntityPtr target) override;
    bool HasWorkersFor(const GameEntity& target) const override;
    bool CanAssignWorker(const EntityPtr& target) override;
    engine::Task<> AssignSuperWorker(EntityPtr target) override;
    // Does nothing if either entity is null, the target already has a super worker, or this super
    // worker is at work.
    engine::Task<> AssignSuperWorker(EntityPtr target, EntityPtr superWorker) override;
    bool CanAssignSuperWorker() const override;
    float GetSuperWorkerSpeed(float workerTimeLeft, float targetTimeLeft) const override;
    bool IsMapSimulateWorkersAssignment() const override;

private:
    ICommandsProcessor& _commands;
    GameState& _state;
    WorkerService& _workers;
    const SuperWorkerSettings& _settings;
    // Used only when CanAssignWorker refuses a target.
    engine::Lazy<IWorkerToasts> _toasts;
    IEventRouter& _events;
    MapLevelService& _levels;
};

}  // namespace game
