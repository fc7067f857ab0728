/*
 * Pairs a reward's icon with its amount, zero by default.
 */
#pragma once

#include "engine/graphics/sprite_ref.h"

namespace game {

struct RewardViewModel {
    engine::SpriteRef Icon;
    int Amount = 0;
};

}  // namespace game
