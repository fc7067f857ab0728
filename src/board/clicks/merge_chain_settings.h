#pragma once

#include "engine/records/describe.h"

namespace game {

struct MergeChainSettings {
    // If false, no merge chain and no merge counter are shown, and a press of any length is a tap.
    bool isEnabled = false;
    // In seconds: a press that is longer than the first is no tap, and one longer than the second shows the merge
    // chain.
    float maxTimeForClick = 0.5f;
    float holdingTimeToShow = 1.2f;

    RECORD(MergeChainSettings, isEnabled, maxTimeForClick, holdingTimeToShow)
};

}  // namespace game
