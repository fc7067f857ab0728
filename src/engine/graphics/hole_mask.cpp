/*
 * Fills the screen with a tint around rounded rectangles. Drawing and the hit test both start with
 * FindCuts, which turns the working holes into screen areas with a corner radius. Draw then splits
 * the screen into bands at the heights where an outline changes and fills each from left to right.
 * The vectors are scratch memory that each call overwrites.
 */
#include "engine/graphics/hole_mask.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::Hole)
DEFINE_COMPONENT(engine::HoleMask)

namespace engine {

// For an area 100 wide and 40 high with radius 20, the reach is 50 at the middle. At 12 above it,
// it is 30 + sqrt(400 - 144) = 46, and at the top edge 30.
float HoleMask::Cut::ReachAt(float y) const {
    float intoCorner = std::max(0.0f, std::abs(y - Area.Center().Y) - (Area.Height / 2 - Radius));
    return Area.Width / 2 - Radius + std::sqrt(std::max(0.0f, Radius * Radius - intoCorner * intoCorner));
}

void HoleMask::FindCuts() const {
    _holes.clear();
    _cuts.clear();
    Owner().CollectBelow(_holes);
    for (const Hole* hole : _holes) {
        if (!hole->IsWorking()) continue;
        const Camera* camera = Camera::Of(hole->Owner().DrawLayer);
        Affine toScreen = (camera ? camera->WorldToScreen() : Affine{}) * hole->Owner().ToWorld();
        Rect area = toScreen.Around(Rect::FromCorners(hole->Size / -2, hole->Size / 2));
        // At most half the shorter side: an area of 100 by 40 with roundness 0.5 gets a radius of
        // 10.
        _cuts.push_back({area, std::min(area.Width, area.Height) / 2 * Clamp01(hole->Roundness)});
    }
}

bool HoleMask::IsInHole(Vector2 screenPoint) const {
    FindCuts();
    return std::ranges::any_of(_cuts, [&](const Cut& cut) {
        return cut.Area.Contains(screenPoint) &&
               std::abs(screenPoint.X - cut.Area.Center().X) <= cut.ReachAt(screenPoint.Y);
    });
}

// The screen is cut into bands, one pixel high where a hole curves; each band is filled between its holes.
void HoleMask::Draw(DrawList& list, const Affine&) const {
    FindCuts();
    const Rect screen = list.Clip();
    // The screen's own edges are always among the heights, so it is filled even without holes. A
    // sharp hole adds just its bottom and top.
    _heights.assign({screen.Bottom(), screen.Top()});
    for (const Cut& cut : _cuts) {
        for (float in = 0; in <= std::min(cut.Radius, screen.Height); ++in) {
            for (float y : {cut.Area.Bottom() + in, cut.Area.Top() - in})
                _heights.push_back(std::clamp(std::round(y), screen.Bottom(), screen.Top()));
        }
    }
    std::ranges::sort(_heights);
    _heights.erase(std::unique(_heights.begin(), _heights.end()), _heights.end());

    const Sprite& white = *Graphics::Current().Sprites().White();
    for (size_t i = 1; i < _heights.size(); ++i) {
        float bottom = _heights[i - 1], top = _heights[i], middle = (bottom + top) / 2;
        auto fill = [&](float left, float right) {
            DrawStretched(list, Place(), {}, Rect::FromCorners({left, bottom}, {right, top}), white, Tint);
        };
        // Sorted again for each band, as the left edges of rounded holes move with the height and
        // can change places.
        std::ranges::sort(_cuts, {}, [middle](const Cut& cut) { return cut.Area.Center().X - cut.ReachAt(middle); });
        float left = screen.Left();
        for (const Cut& cut : _cuts) {
            if (middle < cut.Area.Bottom() || middle > cut.Area.Top()) continue;
            fill(left, cut.Area.Center().X - cut.ReachAt(middle));
            left = std::max(left, cut.Area.Center().X + cut.ReachAt(middle));
        }
        fill(left, screen.Right());
    }
}

}  // namespace engine
