/*
 * Holds the record definitions of the commands that release a worker, assign a super worker and
 * finish a super worker's task.
 */
#include "features/buildings/workers/worker_commands.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker.h"

DEFINE_RECORD(game::ReleaseWorkerCommand)
DEFINE_RECORD(game::AssignSuperWorkerCommand)
DEFINE_RECORD(game::FinishSuperWorkerCommand)
