#include "simulation/workers/worker.h"

#include "engine/records/define.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/workers/super_worker_task.h"

DEFINE_RECORD(game::Worker)
DEFINE_RECORD(game::SuperWorkerTask)

namespace game {

// A float for a whole day is only exact to about half a frame. Without _roundedOff, such a timer would run up to a
// fifth too fast or too slow, and one for a week would stop.
void Worker::Work(float seconds) {
    SpendTime += seconds;
    double exact = static_cast<double>(Updatable->TimeLeft) - seconds - _roundedOff;
    Updatable->TimeLeft = static_cast<float>(exact);
    _roundedOff = static_cast<float>(Updatable->TimeLeft - exact);
}

}  // namespace game
