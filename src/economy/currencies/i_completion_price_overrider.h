#pragma once

namespace game {

// Sets a fixed price for finishing timers, whatever time is left.
class ICompletionPriceOverrider {
public:
    virtual ~ICompletionPriceOverrider() = default;
    virtual void OverridePrice(int value) = 0;
    virtual void ClearPriceOverride() = 0;
};

}  // namespace game
