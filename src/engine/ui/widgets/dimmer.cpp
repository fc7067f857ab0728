/*
 * Draws a tinted area around rounded holes, and tells whether a point lies in one of them. Draw
 * and HasHoleAt both start with FindOpenings, which converts the holes below to screen pixels, so
 * they work from the same shapes and follow holes that move. Draw then splits the area into
 * horizontal bands, and DrawBand fills each with quads between the gaps.
 */
#include "engine/ui/widgets/dimmer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/graphics/graphics.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(engine::Hole)
DEFINE_COMPONENT(engine::Dimmer)

namespace engine {

void Hole::OnCreated() { Frame::Of(Owner()); }

// Follows a quarter of an ellipse within a corner. With bounds of 200 by 100 and a corner of 50 by
// 25, a height 45 above the middle is 20 into the corner: the sine is 0.8, the root 0.6, and the
// result 100 - 50 * 0.4 = 80.
float Dimmer::Opening::HalfWidthAt(float y) const {
    float intoCorner = std::abs(y - Bounds.Center().Y) - (Bounds.Height / 2 - Corner.Y);
    if (intoCorner <= 0 || Corner.Y == 0) return Bounds.Width / 2;
    float sine = Clamp01(intoCorner / Corner.Y);
    return Bounds.Width / 2 - Corner.X * (1 - std::sqrt(1 - sine * sine));
}

void Dimmer::FindOpenings() {
    _found.clear();
    _openings.clear();
    Owner().CollectBelow(_found);
    const Affine toScreen = Canvas::RootOf(Owner())->WorldToScreen();
    for (Hole* hole : _found) {
        Rect bounds = (toScreen * hole->Owner().ToWorld()).Around(Frame::Of(hole->Owner()).LastArea());
        if (hole->IsEnabled() && !bounds.Empty())
            _openings.push_back({bounds, bounds.Size() * Clamp01(hole->Roundness) / 2});
    }
}

bool Dimmer::HasHoleAt(Vector2 point) {
    FindOpenings();
    return std::ranges::any_of(_openings, [point](const Opening& opening) {
        return opening.Bounds.Contains(point) &&
               std::abs(point.X - opening.Bounds.Center().X) < opening.HalfWidthAt(point.Y);
    });
}

// Draws horizontal bands, so thin that the holes' edges are nearly straight within each.
void Dimmer::Draw(const Brush& brush) {
    constexpr int kStepsPerCorner = 16;
    FindOpenings();
    Rect area = brush.ToScreen.Around(brush.Area);
    _heights.assign({area.Bottom(), area.Top()});
    for (const Opening& opening : _openings) {
        for (int step = 0; step <= kStepsPerCorner; ++step) {
            float angle = std::numbers::pi_v<float> / 2 * static_cast<float>(step) / kStepsPerCorner;
            // Equal angles put the heights closest together near the hole's bottom and top, where
            // its width changes fastest. For a corner 25 high, the depth is 25 at step 0, about
            // 7.3 at step 8 and 0 at step 16.
            float depth = opening.Corner.Y * (1 - std::sin(angle));
            for (float y : {opening.Bounds.Bottom() + depth, opening.Bounds.Top() - depth}) {
                _heights.push_back(std::clamp(y, area.Bottom(), area.Top()));
            }
        }
    }
    // With the heights of all holes sorted together, no hole begins or ends inside a band, so
    // DrawBand can judge by the band's centre.
    std::ranges::sort(_heights);
    for (size_t i = 1; i < _heights.size(); ++i) {
        if (_heights[i] == _heights[i - 1]) continue;
        DrawBand(brush, Rect::FromCorners({area.Left(), _heights[i - 1]}, {area.Right(), _heights[i]}));
    }
}

void Dimmer::DrawBand(const Brush& brush, const Rect& band) {
    _gaps.clear();
    for (const Opening& opening : _openings) {
        if (band.Center().Y < opening.Bounds.Bottom() || band.Center().Y > opening.Bounds.Top()) continue;
        float x = opening.Bounds.Center().X, low = opening.HalfWidthAt(band.Bottom()),
              high = opening.HalfWidthAt(band.Top());
        _gaps.push_back({{x - low, x - high}, {x + low, x + high}});
    }
    std::ranges::sort(_gaps, {}, [](const Gap& gap) { return gap.Left.Low + gap.Left.High; });
    // This last gap, at the right end, makes the loop draw the piece behind the last hole.
    _gaps.push_back({{band.Right(), band.Right()}, {}});

    const Sprite& white = *Graphics::Current().Sprites().White();
    Vertex vertex = CornerOf(white, white.Rectangle.Center(), {}, brush.PaintOf());
    auto corner = [&](float x, float y) {
        vertex.X = std::min(x, band.Right());
        vertex.Y = y;
        return vertex;
    };
    Edge from{band.Left(), band.Left()};
    for (const Gap& gap : _gaps) {
        // The maximum keeps the edge from moving back where holes overlap. In a band from 0 to
        // 100, gaps of 20 to 50 and 40 to 70 give quads from 0 to 20, 50 to 50 and 70 to 100.
        Edge to{std::max(from.Low, gap.Left.Low), std::max(from.High, gap.Left.High)};
        brush.List.Add(brush.Order, Quad{corner(from.Low, band.Bottom()), corner(to.Low, band.Bottom()),
                                         corner(to.High, band.Top()), corner(from.High, band.Top())});
        from = {std::max(from.Low, gap.Right.Low), std::max(from.High, gap.Right.High)};
    }
}

}  // namespace engine
