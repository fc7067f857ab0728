/*
 * Springs a prize from nothing to full size after a delay that grows with its place.
 */
#include "ui/effects/pop_up.h"

#include "engine/motion/object_tweens.h"

namespace game {

using namespace engine;

void PopUp(Object& prize, int place) {
    constexpr float kWindowLands = 0.17f, kBetween = 0.08f, kSpringing = 0.32f;
    // Hides the prize during the delay.
    prize.SetLocalScale({0, 0, 1});
    // Place 2 starts after 0.17 + 2 * 0.08 = 0.33 s.
    ScaleTo(prize, 1, kSpringing).Ease(Ease::OutBack).Delay(kWindowLands + kBetween * static_cast<float>(place));
}

}  // namespace game
