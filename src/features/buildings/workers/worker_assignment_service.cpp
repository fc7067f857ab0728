/*
 * Answers whether a target can get the workers it needs, and turns an assignment into the matching
 * command. The number needed comes from the target's config and is compared with the free workers
 * of the group. If a source lacks workers, the assignment moves on to a super worker, alone or
 * together with a normal one. On maps without a worker count these checks pass, and AssignWorker
 * just starts the target's timer.
 */
#include "features/buildings/workers/worker_assignment_service.h"

#include "board/entities/timer_commands.h"
#include "engine/log/log.h"
#include "features/buildings/workers/commands/assign_super_worker_command.h"
#include "features/buildings/workers/commands/assign_worker_and_super_worker_command.h"
#include "features/buildings/workers/commands/assign_workers_command.h"
#include "features/buildings/workers/i_worker_toasts.h"
#include "features/buildings/workers/super_worker_settings.h"
#include "features/buildings/workers/worker_service.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/source_configs.h"
#include "save/config/entity_type.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_group.h"
#include "simulation/workers/worker_queries.h"

namespace game {

using namespace engine;

namespace {

int WorkersNeededBy(const GameEntity& target) {
    const auto* source = dynamic_cast<const ResourceSourceConfig*>(target.Config);
    // Targets that aren't resource sources need one worker. A source may need 0, and AssignWorker
    // then takes nobody.
    return source ? source->WorkersCount : 1;
}

}  // namespace

bool WorkerAssignmentService::HasWorkersFor(const GameEntity& target) const {
    if (!IsMapSimulateWorkersAssignment()) return true;
    int free = _state.WorkerGroup->FreeWorkerCount();
    int need = WorkersNeededBy(target);
    // A super worker can replace one of several workers, but not a single one.
    return free >= need || (free >= 1 && free == need - 1 && CanAssignSuperWorker());
}

// Unlike HasWorkersFor, a refusal here has side effects: a toast that tells "none free" from "too
// few free", and an event with the target.
bool WorkerAssignmentService::CanAssignWorker(const EntityPtr& target) {
    if (HasWorkersFor(*target)) return true;
    if (_state.WorkerGroup->FreeWorkerCount() < 1) {
        _toasts->ShowNoFreeWorkersBubble();
    } else {
        _toasts->ShowNotEnoughFreeWorkersBubble();
    }
    _events.Trigger<NoFreeWorkersEvent>(target);
    return false;
}

Task<> WorkerAssignmentService::AssignWorker(EntityPtr target) {
    int need = WorkersNeededBy(*target);
    if (!IsMapSimulateWorkersAssignment() || need == 0) return _commands.Execute(AssignUpdatableCommand{target});

    bool isSource = ShowsWorkers(target->Type);
    auto free = _state.WorkerGroup->GetFreeWorkers(need);
    // GetFreeWorkers may return fewer than asked for. A source then needs a super worker to fill
    // the gap, which is the second case that HasWorkersFor accepts.
    if (isSource && std::ssize(free) < need) return AssignSuperWorker(target);
    return _commands.Execute(
        AssignWorkersCommand{.Entity = target, .Workers = std::move(free), .SpawnWorkerView = isSource});
}

Task<> WorkerAssignmentService::AssignSuperWorker(EntityPtr target) {
    return AssignSuperWorker(std::move(target), _workers.GetAvailableSuperWorker());
}

Task<> WorkerAssignmentService::AssignSuperWorker(EntityPtr target, EntityPtr superWorker) {
    // The super worker is null when none is available, so the overload above then ends here
    // without a command.
    if (!target || !superWorker) return DoneTask();
    // A task calculates its results when it starts. If two tasks had the same target or super worker, they would be
    // wrong.
    if (IsSuperWorkerTarget(_state, *target) || IsSuperWorkerAtWork(_state, *superWorker)) return DoneTask();
    if (WorkersNeededBy(*target) <= 1) return _commands.Execute(AssignSuperWorkerCommand{target, superWorker});

    // A target that needs more than one worker takes a normal worker beside the super worker, so
    // without a free one nothing is assigned.
    std::shared_ptr<Worker> worker = _state.WorkerGroup->GetFreeWorker();
    if (!worker) {
        LogError("Error with workers calculations");
        return DoneTask();
    }
    return _commands.Execute(AssignWorkerAndSuperWorkerCommand{target, superWorker, worker});
}

bool WorkerAssignmentService::CanAssignSuperWorker() const { return _workers.GetAvailableSuperWorker() != nullptr; }

float WorkerAssignmentService::GetSuperWorkerSpeed(float workerTimeLeft, float targetTimeLeft) const {
    // Work can't outlast the super worker's own time or the target's. With 100 and 40 seconds
    // left, work is 40; if the settings evaluate 40 to 10, the speed is 4. When either time is
    // used up, the speed is 0 and the settings aren't asked.
    float work = std::min(workerTimeLeft, targetTimeLeft);
    return work > 0 ? work / _settings.Evaluate(work) : 0;
}

bool WorkerAssignmentService::IsMapSimulateWorkersAssignment() const { return _levels.GetWorkerCount() > 0; }

}  // namespace game
