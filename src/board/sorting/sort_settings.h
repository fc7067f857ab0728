#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game {

// The tools that sort the board.
struct SortSettings {
    std::string ActivationQuestId;
    int MinValue = 0;
    int MaxValue = 0;
    float SortAnimationDuration = 0;  // seconds
    RECORD(SortSettings, ActivationQuestId, MinValue, MaxValue, SortAnimationDuration)
};

}  // namespace game
