#pragma once

#include <optional>

namespace game {

// Makes timers shorter while an event is running. Times are in seconds.
class TimeCalculationService {
public:
    float ReductionModifier() const { return _reduction.value_or(1); }
    // The time is rounded only if it was made shorter.
    float GetActualCompletionTime(float duration) const;

    // From 10 seconds on it rounds to tens of seconds, from a minute on to minutes.
    static float Round(float duration);
    // Rounds to a multiple of the reference, and halves upwards.
    static float Round(float duration, float reference);

    void OverrideReductionModifier(float modifier) { _reduction = modifier; }
    void ClearReductionOverride() { _reduction.reset(); }

private:
    std::optional<float> _reduction;
};

}  // namespace game
