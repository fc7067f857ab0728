#pragma once

#include <string>

class GameRun;

// Finds payments for taps on something that has no Price (engine/ui/widgets/price.h). Each is logged as an error.
class PriceAudit {
public:
    // Checks each frame for as long as the frame loop exists.
    explicit PriceAudit(GameRun& run);

private:
    void LookUnderFinger();
    void OnSpent(const std::string& currency, int amount) const;

    std::string _pressed;  // what is under the finger, if it has no price
};
