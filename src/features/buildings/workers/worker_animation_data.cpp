/*
 * Holds the record definition for worker positions and spawn delay.
 */
#include "features/buildings/workers/worker_animation_data.h"

#include "engine/scene/reference.h"

DEFINE_RECORD(game::WorkerAnimationData)
