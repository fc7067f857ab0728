#pragma once

#include "engine/records/describe.h"

namespace game {

struct VisualSystemSettings {
    struct AreaUnlockedSettings {
        float ScaleDelay = 0;
        RECORD(AreaUnlockedSettings, ScaleDelay)
    };

    AreaUnlockedSettings AreaUnlocked;
    RECORD(VisualSystemSettings, AreaUnlocked)
};

}  // namespace game
