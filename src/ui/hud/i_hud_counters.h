#pragma once

#include <string_view>

namespace game {

// The counters at the top of the screen. One that is held stops following the player's amount, so that it can wait
// for the icons that fly to it. Ids without a counter are ignored.
class IHudCounters {
public:
    virtual ~IHudCounters() = default;

    virtual void HoldCurrency(std::string_view currencyId) = 0;
    // The panel of the loaded map level.
    virtual void HoldExperience() = 0;
    // For a flight that will never arrive: they show the true amounts at once, and follow them again.
    virtual void ReleaseCurrency(std::string_view currencyId) = 0;
    virtual void ReleaseExperience() = 0;
};

}  // namespace game
