/*
 * Converts decibels to an amplitude factor: -20 gives 0.1.
 */
#pragma once

#include <cmath>

namespace game {

inline float ToGain(float decibels) { return std::pow(10.f, decibels / 20); }

}  // namespace game
