/*
 * Clamps a value to its range, then interpolates in float.
 */
#include "framework/utils/min_max_map.h"

#include "engine/math/interpolate.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::MinMaxMap)
DEFINE_RECORD(game::MinMaxMapAsset)

namespace game {

int MinMaxMap::MapValue(int value) const {
    if (value < MinRange) return MinValue;
    if (value > MaxRange) return MaxValue;
    // With a range of 0 to 3 and values of 0 to 10, a value of 1 gives t = 1/3 and 3.33, cut to 3.
    float t =
        engine::InverseLerp(static_cast<float>(MinRange), static_cast<float>(MaxRange), static_cast<float>(value));
    return static_cast<int>(engine::Lerp(static_cast<float>(MinValue), static_cast<float>(MaxValue), t));
}

}  // namespace game
