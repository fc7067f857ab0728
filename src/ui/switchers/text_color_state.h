#pragma once

#include "engine/records/describe.h"

namespace game {

// How an amount stands to the one that is needed. A TextColorStateSwitcher shows each in its colour.
enum class TextColorState { Default, MoreThanMax, NotEnough };
ENUM_NAMES(TextColorState, Default, MoreThanMax, NotEnough)

constexpr TextColorState GetColorState(int currentCount, int requiredCount) {
    if (currentCount < requiredCount) return TextColorState::NotEnough;
    return currentCount > requiredCount ? TextColorState::MoreThanMax : TextColorState::Default;
}

}  // namespace game
