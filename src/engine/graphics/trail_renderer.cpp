/*
 * Records where its object has been and draws the points as a ribbon that narrows towards its old
 * end. OnLateUpdate drops expired points and adds the present place; Draw joins neighbouring
 * points with quads whose width and colour depend on age. With a picture, a tip is added ahead of
 * the newest point.
 */
#include "engine/graphics/trail_renderer.h"

#include <algorithm>

#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::TrailRenderer)

namespace engine {

void TrailRenderer::OnLateUpdate() {
    double now = FrameLoop::Current().Clock().Time;
    std::erase_if(_points, [&](const Point& point) { return now - point.Born >= Time; });
    Vector2 head = Owner().ToWorld().Origin;
    // A resting object adds no further points, so the trail shrinks as old ones expire, until Draw
    // finds fewer than two.
    if (_points.empty() || _points.back().Place != head) _points.push_back({head, now});
}

void TrailRenderer::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (_points.size() < 2 || Time <= 0) return;
    const engine::Sprite& sprite = Sprite ? *Sprite : *Graphics::Current().Sprites().White();
    double now = FrameLoop::Current().Clock().Time;
    float halfWidth = Width / 2 * Owner().ToWorld().MeanScale();
    // The ribbon stretches this middle column of the picture along its length; the tip shows what
    // is right of it.
    float column = sprite.Rectangle.Center().X;

    auto edgeAt = [&](size_t i) {
        float age = Clamp01(static_cast<float>(now - _points[i].Born) / Time);
        // The direction runs from the previous point to the next, which softens bends. At the
        // ends, the point itself stands in for the absent neighbour.
        Vector2 way = (_points[std::min(i + 1, _points.size() - 1)].Place - _points[i > 0 ? i - 1 : 0].Place).Unit();
        Vector2 side = Vector2{-way.Y, way.X} * (halfWidth * (1 - age));
        Paint paint = Material.PaintOf(Lerp(Tint, EndTint, age));
        auto corner = [&](Vector2 place, float row) {
            return CornerOf(sprite, {column, row}, worldToScreen.Point(place), paint);
        };
        return std::pair(corner(_points[i].Place - side, sprite.Rectangle.Bottom()),
                         corner(_points[i].Place + side, sprite.Rectangle.Top()));
    };
    auto before = edgeAt(0);
    for (size_t i = 1; i < _points.size(); ++i) {
        auto edge = edgeAt(i);
        list.Add(Place(), Quad{before.first, edge.first, edge.second, before.second});
        // Neighbouring quads share an edge, so no gaps open in bends.
        before = edge;
    }
    if (!Sprite) return;
    Vector2 ahead =
        worldToScreen.Direction((_points.back().Place - _points[_points.size() - 2].Place).Unit() * halfWidth);
    auto tip = [&](const Vertex& from) {
        Vertex corner = from;
        corner.X += ahead.X;
        corner.Y += ahead.Y;
        corner.U = CornerOf(sprite, {sprite.Rectangle.Right(), sprite.Rectangle.Top()}, {}, {}).U;
        return corner;
    };
    list.Add(Place(), Quad{before.first, tip(before.first), tip(before.second), before.second});
}

}  // namespace engine
