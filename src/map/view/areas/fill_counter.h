#pragma once

#include "engine/binding/property.h"
#include "engine/motion/tween.h"

namespace game {

// Counts the counter of a bubble from 0 to its target.
engine::Tween FillCounter(engine::Property<float>& progress, engine::Property<int>& current, int target, float seconds);

}  // namespace game
