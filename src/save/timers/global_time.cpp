#include "save/timers/global_time.h"

#include "engine/time/world_clock.h"
#include "framework/updates/update_service.h"

namespace game {

GlobalTime::GlobalTime(UpdateService& updates) : _now(engine::UtcNow()) { updates.AddToUpdateQueue(*this); }

void GlobalTime::DoUpdate(float) { _now = engine::UtcNow(); }

}  // namespace game
