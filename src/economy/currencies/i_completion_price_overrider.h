#pragma once

namespace game {

// Fixes what finishing a timer costs, whatever its time.
class ICompletionPriceOverrider {
public:
    virtual ~ICompletionPriceOverrider() = default;
    virtual void OverridePrice(int value) = 0;
    virtual void ClearPriceOverride() = 0;
};

}  // namespace game
