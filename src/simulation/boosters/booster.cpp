/*
 * Runs a booster's own effect when it needs no target; for a target booster it logs an error and
 * does nothing.
 */
#include "simulation/boosters/booster.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

void Booster::Use() {
    if (Usage() == BoosterUsage::General) return OnUse();
    engine::LogError(engine::Format("Trying to use {0} booster as general", Usage()));
}

}  // namespace game
