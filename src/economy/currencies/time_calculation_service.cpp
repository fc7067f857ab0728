/*
 * Shortens a duration by the current modifier, then rounds it to tens of seconds or to minutes.
 * With 200 seconds and 0.5 that gives 100, whose rest of 40 takes it up to 120.
 */
#include "economy/currencies/time_calculation_service.h"

#include <cmath>

namespace game {

float TimeCalculationService::GetActualCompletionTime(float duration) const {
    return _reduction ? Round(duration * *_reduction) : duration;
}

float TimeCalculationService::Round(float duration) {
    if (duration > 60) return Round(duration, 60);
    if (duration > 10 && duration < 60) return Round(duration, 10);
    return duration;
}

float TimeCalculationService::Round(float duration, float reference) {
    float rest = std::fmod(duration, reference);
    return rest >= std::trunc(reference / 2) ? duration - rest + reference : duration - rest;
}

}  // namespace game
