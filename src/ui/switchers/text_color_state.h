#pragma once

#include "engine/records/describe.h"

namespace game {

// How an amount compares to the needed one. A TextColorStateSwitcher has a colour for each value.
enum class TextColorState { Default, MoreThanMax, NotEnough };
ENUM_NAMES(TextColorState, Default, MoreThanMax, NotEnough)

constexpr TextColorState GetColorState(int currentCount, int requiredCount) {
    if (currentCount < requiredCount) return TextColorState::NotEnough;
    return currentCount > requiredCount ? TextColorState::MoreThanMax : TextColorState::Default;
}

}  // namespace game
