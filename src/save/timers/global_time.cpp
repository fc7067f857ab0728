#include "save/timers/global_time.h"

#include "framework/updates/update_service.h"
#include "save/timers/game_clock.h"

namespace game {

GlobalTime::GlobalTime(UpdateService& updates, GameClock& clock) : _clock(clock), _now(clock.Now()) {
    updates.AddToUpdateQueue(*this);
}

void GlobalTime::DoUpdate(float) { _now = _clock.Now(); }

}  // namespace game
