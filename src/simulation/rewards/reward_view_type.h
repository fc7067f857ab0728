/*
 * Names the kinds of view a reward object can have.
 */
#pragma once

#include "engine/records/describe.h"

namespace game {

enum class RewardViewType { Default, UFO, Airship };
ENUM_NAMES(RewardViewType, Default, UFO, Airship)

}  // namespace game
