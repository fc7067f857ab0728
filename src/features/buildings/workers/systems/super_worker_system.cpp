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
        if (i >= tasks.size()) continue;  // the end of one job may end others
        std::shared_ptr<SuperWorkerTask> task = tasks[i];
        SuperWorkerComponent& worker = *task->WorkerComponent;
        IUpdatableEntity& target = *task->TargetUpdatable;

        // The player has paid for the rest meanwhile: none of it comes back, and the super worker keeps his time.
        if (target.IsActive && target.TimeLeft <= 0) {
            task->WorkerResultTime = worker.TimeLeft;
            task->TargetResultTime = 0;
        }
        float work = task->WorkerSpeed * deltaTime;
        worker.TimeLeft -= work;
        worker.SpendTime += work;
        // A plain timer counts beside the job. If that has ended the target's time, what the timer holds now is new.
        if (target.IsActive) {
            target.TimeLeft -= work;
            if (worker.TimeLeft > 0 && target.TimeLeft > 0) continue;
            target.TimeLeft = task->TargetResultTime;
        }

        // The results were fixed at the start, so the frames' lengths don't show in them.
        worker.TimeLeft = task->WorkerResultTime;
        tasks.erase(tasks.begin() + i);
        _commands.Execute(FinishSuperWorkerCommand{task}).Forget();
        worker.SpendTime = 0;
    }
}

}  // namespace game
