#include "simulation/time/local_time_service.h"

#include <algorithm>
#include <climits>

#include "engine/time/world_clock.h"
#include "save/sections/cheats_data.h"

namespace game {

using namespace engine;

void LocalTimeService::Initialize() { _additionalTime = TimeSpan::FromSeconds(_cheats.Data->AdditionalTime); }

DateTime LocalTimeService::Current() const { return UtcNow() + _additionalTime; }

DateTime LocalTimeService::CurrentLocal() const { return LocalNow() + _additionalTime; }

void LocalTimeService::AddTime(int seconds) {
    int& saved = _cheats.Data->AdditionalTime;
    saved = static_cast<int>(std::clamp<int64_t>(int64_t{saved} + seconds, INT_MIN, INT_MAX));
    Initialize();
}

}  // namespace game
