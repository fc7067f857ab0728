#pragma once

#include <vector>

#include "engine/math/vector.h"

namespace game {

// A curve, divided into straight pieces.
struct SplinePath {
    SplinePath(std::vector<engine::Vector2> points, std::vector<int> segmentIndices);

    std::vector<engine::Vector2> Points;
    std::vector<int> SegmentIndices;  // begins with 0, followed by the index of the last point in each segment
    std::vector<float> SegmentLengths;
    float Length = 0;
};

}  // namespace game
