#pragma once

#include <string_view>

namespace game {

// The counters at the top of the screen. A counter that is held doesn't follow the player's amount, but waits for the
// icons that fly to it. Ids without a counter are ignored.
class IHudCounters {
public:
    virtual ~IHudCounters() = default;

    virtual void HoldCurrency(std::string_view currencyId) = 0;
    // Holds the experience panel of the loaded map.
    virtual void HoldExperience() = 0;
    // Call these when a flight will never arrive: the counters show the real amounts at once, and follow them again.
    virtual void ReleaseCurrency(std::string_view currencyId) = 0;
    virtual void ReleaseExperience() = 0;
};

}  // namespace game
