#pragma once

#include "engine/binding/property.h"
#include "engine/motion/tween.h"

namespace game {

// A bubble's counter runs from nothing up to its target.
engine::Tween FillCounter(engine::Property<float>& progress, engine::Property<int>& current, int target, float seconds);

}  // namespace game
