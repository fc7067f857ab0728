#include "engine/time/world_clock.h"

#include <chrono>
#include <stdexcept>

namespace engine {
namespace {

SetClock* setClock = nullptr;

}  // namespace

DateTime UtcNow() {
    if (setClock) return setClock->_now;
    using Ticks = std::chrono::duration<int64_t, std::ratio<1, TimeSpan::kTicksPerSecond>>;
    auto sinceEpoch = std::chrono::duration_cast<Ticks>(std::chrono::system_clock::now().time_since_epoch());
    return DateTime::FromUnixSeconds(0) + TimeSpan{sinceEpoch.count()};
}

SetClock::SetClock(DateTime utc) : _now(utc.WithKind(DateTimeKind::Utc)) {
    if (setClock) throw std::logic_error("the world's clock is set already");
    setClock = this;
}

SetClock::~SetClock() { setClock = nullptr; }

void SetClock::PassFrame(float seconds) {
    if (setClock) setClock->Move(TimeSpan::FromSeconds(seconds));
}

}  // namespace engine
