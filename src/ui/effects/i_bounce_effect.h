#pragma once

namespace game {

// A component that pulses an object's scale.
class IBounceEffect {
public:
    // As many pulses as fit into the time, and at least minCount.
    virtual void PlayTime(float duration, int minCount) = 0;

protected:
    ~IBounceEffect() = default;
};

}  // namespace game
