/*
 * Grades rewards in three steps; ENUM_NAMES repeats the enum's names in order.
 */
#pragma once

#include "engine/records/describe.h"

namespace game {

enum class RewardRarity { Best, Rare, Common };
ENUM_NAMES(RewardRarity, Best, Rare, Common)

}  // namespace game
