/*
 * Registers the worker feature in the container: settings, popup, services, systems and command
 * handlers. At run time the services and systems execute commands, and the handlers bound here
 * carry them out. For example, WorkerSystem finds a finished worker and executes
 * ReleaseWorkerCommand, which ReleaseWorkerCommandHandler handles.
 */
#include "features/buildings/workers/workers_installer.h"

#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "features/buildings/workers/commands/assign_super_worker_command.h"
#include "features/buildings/workers/commands/assign_worker_and_super_worker_command.h"
#include "features/buildings/workers/commands/assign_workers_command.h"
#include "features/buildings/workers/commands/buy_extra_worker_command.h"
#include "features/buildings/workers/commands/finish_super_worker_command.h"
#include "features/buildings/workers/commands/release_worker_command.h"
#include "features/buildings/workers/commands/super_worker_task_starter.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/buildings/workers/super_worker_settings.h"
#include "features/buildings/workers/systems/assign_super_worker_system.h"
#include "features/buildings/workers/systems/super_worker_system.h"
#include "features/buildings/workers/systems/visual_worker_system.h"
#include "features/buildings/workers/systems/worker_system.h"
#include "features/buildings/workers/ui/builder_popup_ui.h"
#include "features/buildings/workers/worker_assignment_service.h"
#include "features/buildings/workers/worker_service.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "simulation/views/highlight_service.h"
#include "ui/entity/popups/bind_popup.h"

DEFINE_RECORD(game::SuperWorkerSettings)

namespace game {

using namespace engine;

void InstallWorkers(Container& container) {
    BindSettings<SuperWorkerSettings>(container);
    // Ties the popup to Builder, the same entity type that GetAvailableSuperWorker looks for.
    BindPopup<BuilderPopupUI>(container, {EntityType::Builder});
    container.Bind<HighlightService>();
    container.Bind<WorkerService>();
    // Bound as its interface, so that users depend on IWorkerAssignmentService and not on this
    // class.
    container.Bind<WorkerAssignmentService>().As<IWorkerAssignmentService>();
    container.Bind<SuperWorkerTaskStarter>();

    // WorkerSystem skips the timers of super worker targets, so normal workers and super workers
    // have separate systems.
    BindSystem<WorkerSystem>(container);
    BindSystem<SuperWorkerSystem>(container);
    BindSystem<VisualWorkerSystem>(container);
    BindSystem<AssignSuperWorkerSystem>(container);

    // A new command of this feature needs its handler bound here too.
    // AssignWorkerAndSuperWorkerCommand has its own, apart from the handlers for workers alone and
    // for a super worker alone.
    BindHandler<AssignWorkersCommandHandler>(container);
    BindHandler<AssignSuperWorkerCommandHandler>(container);
    BindHandler<AssignWorkerAndSuperWorkerCommandHandler>(container);
    BindHandler<ReleaseWorkerCommandHandler>(container);
    BindHandler<FinishSuperWorkerCommandHandler>(container);
    BindHandler<BuyExtraWorkerCommandHandler>(container);
}

}  // namespace game
