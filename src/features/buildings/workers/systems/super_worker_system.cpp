#include "features/buildings/workers/systems/super_worker_system.h"

#include "features/buildings/workers/commands/finish_super_worker_command.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/timer_components.h"
#include "simulation/game_state.h"
#include "simulation/workers/super_worker_task.h"

namespace game {

void SuperWorkerSystem::DoUpdate(float deltaTime) {
    auto& tasks = _state.SuperWorkerTasks;
    for (size_t i = tasks.size(); i-- > 0;) {
        if (i >= tasks.size()) continue;  // when one task ends, others may end, too
        std::shared_ptr<SuperWorkerTask> task = tasks[i];
        SuperWorkerComponent& worker = *task->WorkerComponent;
        IUpdatableEntity& target = *task->TargetUpdatable;

        // The player has paid to finish the target. So nothing of its time is left, and the super worker keeps his own.
        if (target.IsActive && target.TimeLeft <= 0) {
            task->WorkerResultTime = worker.TimeLeft;
            task->TargetResultTime = 0;
        }
        float work = task->WorkerSpeed * deltaTime;
        worker.TimeLeft -= work;
        worker.SpendTime += work;
        // The target's own timer runs, too. If that has already ended, a new time may have begun, which must stay.
        if (target.IsActive) {
            target.TimeLeft -= work;
            if (worker.TimeLeft > 0 && target.TimeLeft > 0) continue;
            target.TimeLeft = task->TargetResultTime;
        }

        // The results were calculated at the start, so that they don't depend on the length of the frames.
        worker.TimeLeft = task->WorkerResultTime;
        tasks.erase(tasks.begin() + i);
        _commands.Execute(FinishSuperWorkerCommand{task}).Forget();
        worker.SpendTime = 0;
    }
}

}  // namespace game
