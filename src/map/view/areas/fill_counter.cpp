/*
 * Runs a bubble's progress and number up together, with both set to zero at once, before the
 * tween's first step.
 */
#include "map/view/areas/fill_counter.h"

namespace game {

using namespace engine;

Tween FillCounter(Property<float>& progress, Property<int>& current, int target, float seconds) {
    auto show = [&progress, &current, target](float part) {
        progress = part;
        current = static_cast<int>(static_cast<float>(target) * part);
    };
    show(0);
    return Animate(0.0f, 1, seconds, show);
}

}  // namespace game
