#pragma once

#include <vector>

#include "engine/math/vector.h"

namespace game {

// A curve as straight pieces.
struct SplinePath {
    SplinePath(std::vector<engine::Vector2> points, std::vector<int> segmentIndices);

    std::vector<engine::Vector2> Points;
    std::vector<int> SegmentIndices;  // 0, then the last point of each of the curve's segments
    std::vector<float> SegmentLengths;
    float Length = 0;
};

}  // namespace game
