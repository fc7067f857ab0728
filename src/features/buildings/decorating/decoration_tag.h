/*
 * Divides looks into three kinds; a value-initialized tag is Main.
 */
#pragma once

#include "engine/records/describe.h"

namespace game {

enum class DecorationTag { Main, Zoo, Character };
ENUM_NAMES(DecorationTag, Main, Zoo, Character)

}  // namespace game
