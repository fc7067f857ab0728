#pragma once

#include <optional>

namespace game {

// Shortens timers while an event asks for it. Times are seconds.
class TimeCalculationService {
public:
    float ReductionModifier() const { return _reduction.value_or(1); }
    // Only a shortened time is rounded.
    float GetActualCompletionTime(float duration) const;

    // To tens of seconds from 10 s on, to minutes from a minute on.
    static float Round(float duration);
    // To a multiple of the reference; halves go up.
    static float Round(float duration, float reference);

    void OverrideReductionModifier(float modifier) { _reduction = modifier; }
    void ClearReductionOverride() { _reduction.reset(); }

private:
    std::optional<float> _reduction;
};

}  // namespace game
