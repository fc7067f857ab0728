#pragma once

#include "engine/records/describe.h"

namespace game {

struct MergeChainSettings {
    // Off, there is no chain hint and no merge counter, and a press of any length is a tap.
    bool isEnabled = false;
    float holdingTimeToShow = 1.2f;  // seconds

    RECORD(MergeChainSettings, isEnabled, holdingTimeToShow)
};

}  // namespace game
