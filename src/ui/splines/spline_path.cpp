/*
 * Measures each segment once, as the sum of the distances between neighbouring points, and adds
 * the segments up to the whole length.
 */
#include "ui/splines/spline_path.h"

namespace game {

SplinePath::SplinePath(std::vector<engine::Vector2> points, std::vector<int> segmentIndices)
    : Points(std::move(points)), SegmentIndices(std::move(segmentIndices)) {
    for (size_t segment = 1; segment < SegmentIndices.size(); ++segment) {
        float length = 0;
        // Segments share their border point: with the indices 0, 20, 40 the second one runs from
        // point 20 to point 40.
        for (int i = SegmentIndices[segment - 1]; i < SegmentIndices[segment]; ++i) {
            length += engine::Vector2::Distance(Points[i], Points[i + 1]);
        }
        SegmentLengths.push_back(length);
        Length += length;
    }
}

}  // namespace game
