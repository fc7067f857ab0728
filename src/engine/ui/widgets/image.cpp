/*
 * Picks a picture, from the image's own sprite or else from its look, measures it for the layout
 * and draws all or part of it. The natural sizes and Draw share Shown and Unit, so they agree on
 * the picture and its scale. Draw then chooses between slicing, tiling and filling.
 */
#include "engine/ui/widgets/image.h"

#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"

DEFINE_COMPONENT(engine::Image)

namespace engine {
namespace {

// The smaller ratio decides: a square shape in an area of 200 by 100 becomes 100 by 100, centred.
// Neither side of the shape may be 0.
Rect Fitted(const Rect& area, Vector2 shape) {
    Vector2 half = shape * std::min(area.Width / shape.X, area.Height / shape.Y) / 2;
    return Rect::FromCorners(area.Center() - half, area.Center() + half);
}

// A sliced bar must keep its round ends, so it gets shorter, but never shorter than it is thick.
Rect Shortened(Rect area, Fill::Way way, float amount) {
    bool isSideways = way == Fill::Way::Rightwards || way == Fill::Way::Leftwards;
    float& length = isSideways ? area.Width : area.Height;
    // A bar of 200 by 40 at 0.25 loses (200 - 40) * 0.75 = 120 and stays 80 long. Leftwards and
    // Downwards then shift the origin by the cut, which keeps the right or top end in place.
    float cut = std::max(0.f, length - (isSideways ? area.Height : area.Width)) * (1 - amount);
    length -= cut;
    if (way == Fill::Way::Leftwards) area.X += cut;
    if (way == Fill::Way::Downwards) area.Y += cut;
    return area;
}

}  // namespace

const Sprite* Image::Shown() const { return Sprite || !Look.Get() ? Sprite.Get() : Look.Get()->Sprite.Get(); }

float Image::Unit() const { return kUiUnitsPerUnit * (Look.Get() ? Look.Get()->BorderScale : 1); }

// The single | calls Differs for both members, even if the first has changed.
bool Image::TakeSizeChange() { return Differs(_measured, Shown()) | Differs(_seenKeepAspect, KeepAspect); }

float Image::NaturalWidth(float height) {
    const engine::Sprite* sprite = Shown();
    if (!sprite) return 0;
    Vector2 size = sprite->SizeInUnits() * Unit();
    return KeepAspect && height > 0 ? height * size.X / size.Y : size.X;
}

float Image::NaturalHeight(float width) {
    const engine::Sprite* sprite = Shown();
    if (!sprite) return 0;
    Vector2 size = sprite->SizeInUnits() * Unit();
    return KeepAspect ? width * size.Y / size.X : size.Y;
}

void Image::Draw(const Brush& brush) {
    using Way = engine::Fill::Way;
    const engine::Sprite* sprite = Shown();
    // Written this way, the test also turns away a Fill that is not a number.
    if (!sprite || !(Fill > 0)) return;
    Paint paint = brush.PaintOf(Look.Get() ? Look.Get()->Tint : Color{});
    Rect area = KeepAspect ? Fitted(brush.Area, sprite->SizeInUnits()) : brush.Area;
    bool isRound = FillWay == Way::Clockwise || FillWay == Way::CounterClockwise;
    // A round filling gets here only when full, and then Shortened cuts nothing. When partly
    // filled it goes to DrawFilled, as does a tiled picture.
    if (IsSliced(*sprite) && (Fill >= 1 || !isRound)) {
        area = Shortened(area, FillWay, std::min(Fill, 1.f));
        DrawSliced(brush.List, brush.Order, brush.ToScreen, area, *sprite, paint, Unit());
    } else if (Mode == ImageMode::Tiled && Fill >= 1) {
        DrawTiled(brush.List, brush.Order, brush.ToScreen, area, *sprite, paint, Unit());
    } else {
        DrawFilled(brush.List, brush.Order, brush.ToScreen, area, *sprite, paint, {FillWay, Fill, FillStart});
    }
}

}  // namespace engine
