/*
 * Works out how long a flight still needs from the State and TimeLeft of its objects. Nothing is
 * cached, so each query goes through Objects again.
 */
#include "ui/splines/spline_handler.h"

#include <algorithm>
#include <limits>

namespace game {

bool SplineHandler::HasAny(SplineObjectState state) const {
    return std::ranges::any_of(Objects, [state](const auto& object) { return object->State == state; });
}

void SplineHandler::RequireAllStarted() const {
    if (!HasAllObjectsStarted()) throw std::logic_error("Can't find time left: one or more objects hasn't started yet");
}

float SplineHandler::GetClosestFinishTime() const {
    RequireAllStarted();
    // An empty flight passes the check, as nothing in it is Preprocessing. It needs its own answer
    // because std::ranges::min requires at least one element.
    return Objects.empty() ? 0 : std::ranges::min(Objects, {}, &SplineObjectHandler::TimeLeft)->TimeLeft();
}

float SplineHandler::GetLastFinishTime() const {
    RequireAllStarted();
    return LongestTimeLeft();
}

float SplineHandler::GetClosestActiveTime() const {
    if (!HasAnyActiveObjects()) throw std::logic_error("Can't find time left: no active objects");
    float closest = std::numeric_limits<float>::max();
    for (const auto& object : Objects) {
        // The check above ensures that at least one object gets here, so the starting maximum
        // isn't what is returned.
        if (object->State == SplineObjectState::Active) closest = std::min(closest, object->TimeLeft());
    }
    return closest;
}

float SplineHandler::LongestTimeLeft() const {
    return Objects.empty() ? 0 : std::ranges::max(Objects, {}, &SplineObjectHandler::TimeLeft)->TimeLeft();
}

}  // namespace game
