/*
 * Cuts a quad with the four sides of a rectangle, one after another, and splits the remaining
 * polygon into quads. Corners that arise on a cut edge get interpolated positions, texture
 * positions and colors.
 */
#include "engine/render/clip_quad.h"

#include <cmath>

namespace engine {
namespace {

struct Polygon {
    // Each of the four cuts adds at most one corner. Only a quad that crosses itself could have more than these; it
    // loses the rest.
    std::array<Vertex, 12> Corners;
    int Count = 0;
    void Add(const Vertex& v) {
        if (Count < static_cast<int>(Corners.size())) Corners[Count++] = v;
    }
};

template <class T>
T Between(T a, T b, float t) {
    float value = static_cast<float>(a) + (static_cast<float>(b) - static_cast<float>(a)) * t;
    if constexpr (std::is_floating_point_v<T>) return value;
    // Whole numbers are rounded, not cut off: halfway from 10 to 13 gives 12.
    return static_cast<T>(std::lround(value));
}

// Keeps the part where `distance` isn't negative.
template <class Distance>
Polygon Cut(const Polygon& in, Distance distance) {
    Polygon out;
    for (int i = 0; i < in.Count; ++i) {
        const Vertex& a = in.Corners[i];
        const Vertex& b = in.Corners[(i + 1) % in.Count];
        float da = distance(a), db = distance(b);
        if (da >= 0) out.Add(a);
        // The signs differ here, so the divisor can't be zero. Distances of 3 and -1 put the new
        // corner at 3 / 4 of the way.
        if ((da >= 0) != (db >= 0)) out.Add(CornerBetween(a, b, da / (da - db)));
    }
    return out;
}

}  // namespace

Vertex CornerBetween(const Vertex& a, const Vertex& b, float t) {
    // Keeps what isn't interpolated, such as the sheet.
    Vertex v = a;
    v.X = Between(a.X, b.X, t);
    v.Y = Between(a.Y, b.Y, t);
    v.U = Between(a.U, b.U, t);
    v.V = Between(a.V, b.V, t);
    v.Red = Between(a.Red, b.Red, t);
    v.Green = Between(a.Green, b.Green, t);
    v.Blue = Between(a.Blue, b.Blue, t);
    v.Opacity = Between(a.Opacity, b.Opacity, t);
    return v;
}

void ClipQuad(const Quad& quad, const Rect& clip, std::vector<Quad>& out) {
    Polygon polygon;
    for (const Vertex& v : quad) polygon.Add(v);
    polygon = Cut(polygon, [&](const Vertex& v) { return v.X - clip.Left(); });
    polygon = Cut(polygon, [&](const Vertex& v) { return clip.Right() - v.X; });
    polygon = Cut(polygon, [&](const Vertex& v) { return v.Y - clip.Bottom(); });
    polygon = Cut(polygon, [&](const Vertex& v) { return clip.Top() - v.Y; });
    const auto& c = polygon.Corners;
    // Fans out from the first corner. Five corners give 0 1 2 3 and 0 3 4 4, where the repeated
    // corner makes a triangle. Fewer than three give nothing.
    for (int i = 1; i + 1 < polygon.Count; i += 2)
        out.push_back({c[0], c[i], c[i + 1], c[i + 2 < polygon.Count ? i + 2 : i + 1]});
}

}  // namespace engine
