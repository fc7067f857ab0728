#pragma once

#include "engine/records/describe.h"

namespace game {

// Maps a range of integers linearly to another. Values outside the range give the nearest end.
struct MinMaxMap {
    int MinValue = 0;
    int MaxValue = 0;
    int MinRange = 0;
    int MaxRange = 0;

    // Rounds toward zero.
    int MapValue(int value) const;

    RECORD(MinMaxMap, MinValue, MaxValue, MinRange, MaxRange)
};

// The same as a settings asset.
struct MinMaxMapAsset {
    MinMaxMap map;

    int GetValue(int baseValue) const { return map.MapValue(baseValue); }

    RECORD(MinMaxMapAsset, map)
};

}  // namespace game
