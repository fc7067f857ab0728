#pragma once

#include "engine/records/describe.h"

namespace game {

struct MergeChainSettings {
    // Off, there is no chain hint and no merge counter, and a press of any length is a tap.
    bool isEnabled = false;
    // In seconds: how long a press may last and still be a tap, and after which the chain is shown.
    float maxTimeForClick = 0.5f;
    float holdingTimeToShow = 1.2f;

    RECORD(MergeChainSettings, isEnabled, maxTimeForClick, holdingTimeToShow)
};

}  // namespace game
