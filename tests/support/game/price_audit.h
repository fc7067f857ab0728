#pragma once

#include <string>

class GameRun;

// Finds what a tap pays on something that has no Price (engine/ui/widgets/price.h): that is an error in the log.
class PriceAudit {
public:
    // Looks at each frame, for the life of the frame loop.
    explicit PriceAudit(GameRun& run);

private:
    void LookUnderFinger();
    void OnSpent(const std::string& currency, int amount) const;

    std::string _pressed;  // what lies under the finger, if it has no price
};
