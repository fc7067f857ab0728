#pragma once

#include <string_view>

namespace game {

// The counters at the top of the screen. One that is held stops following the player's amount, so that it can wait
// for the icons that fly to it. Ids without a counter are ignored.
class IHudCounters {
public:
    virtual ~IHudCounters() = default;

    virtual void HoldCurrency(std::string_view currencyId) = 0;
    // The player's panel, and that of a special map level.
    virtual void HoldExperience() = 0;
    // It counts up to the true amount within so many seconds, and follows it again.
    virtual void ReleaseCurrency(std::string_view currencyId, float duration) = 0;
    virtual void ReleaseExperience(float duration) = 0;
};

}  // namespace game
