/*
 * Shifts both readings of the game clock by a cached copy of the saved seconds.
 */
#include "simulation/time/local_time_service.h"

#include <utility>

#include "save/sections/cheats_data.h"
#include "save/timers/game_clock.h"

namespace game {

using namespace engine;

void LocalTimeService::Initialize() { _additionalTime = TimeSpan::FromSeconds(_cheats.Data->AdditionalTime); }

DateTime LocalTimeService::Current() const { return _clock.Now() + _additionalTime; }

DateTime LocalTimeService::CurrentLocal() const { return _clock.LocalNow() + _additionalTime; }

bool LocalTimeService::AddTime(int64_t seconds) {
    int& saved = _cheats.Data->AdditionalTime;
    // The sum is checked in 64 bits before it is narrowed: 2147483647 plus 1 is refused and
    // doesn't wrap.
    if (!std::in_range<int>(saved + seconds)) return false;
    saved = static_cast<int>(saved + seconds);
    // Refreshes the cached shift from the new value.
    Initialize();
    return true;
}

}  // namespace game
