#include "engine/ui/layout/stack.h"

#include "engine/scene/define_component.h"
#include "engine/ui/differs.h"
#include "engine/ui/layout/arranger.h"

DEFINE_RECORD(engine::Stack)
DEFINE_COMPONENT(engine::Row)
DEFINE_COMPONENT(engine::Column)

namespace engine {
namespace {

float OuterWidth(Frame& child) { return Arranger::WantedWidth(child) + child.Margin.Total().X; }
constexpr auto kOuterWidth = [](Frame& child) { return OuterWidth(child); };

float OuterHeight(Frame& child, float outerWidth) {
    return Arranger::WantedHeight(child, outerWidth - child.Margin.Total().X) + child.Margin.Total().Y;
}

}  // namespace

bool Stack::TakeOwnChange() { return Differs(_seenSpacing, Spacing) | Differs(_seenStretch, Stretch); }

float Stack::NaturalLength(FunctionRef<float(Frame&)> lengthOf) const {
    float length = 0, gap = 0;
    ForEachPlaced([&](Frame& child) {
        length += gap + lengthOf(child);
        gap = Spacing;
    });
    return length;
}

Stack::Line Stack::Share(float length, FunctionRef<float(Frame&)> lengthOf) const {
    float shares = 0;
    float fixed = NaturalLength([&](Frame& child) {
        shares += child.Grow;
        return child.Grow > 0 ? 0 : lengthOf(child);
    });
    if (shares == 0 || fixed >= length) return {fixed, 0};
    return {length, (length - fixed) / shares};
}

float Row::ContentWidth() const { return NaturalLength(kOuterWidth); }

float Row::ContentHeight(float width) const {
    Line line = Share(width, kOuterWidth);
    float height = 0;
    ForEachPlaced([&](Frame& child) {
        height = std::max(height, OuterHeight(child, child.Grow > 0 ? child.Grow * line.PerGrow : OuterWidth(child)));
    });
    return height;
}

void Row::PlaceChildren(const Rect& area) const {
    Line line = Share(area.Width, kOuterWidth);
    float x = area.X + (area.Width - line.Taken) * Align.Min.X;
    ForEachPlaced([&](Frame& child) {
        float width = child.Grow > 0 ? child.Grow * line.PerGrow : OuterWidth(child);
        float height = Stretch && child.Size.Y == 0 ? area.Height : OuterHeight(child, width);
        Arranger::Put(child, child.Margin.Inside({x, area.Y + (area.Height - height) * Align.Min.Y, width, height}));
        x += width + Spacing;
    });
}

// The content is never wider than the column, so that texts wrap.
float Column::WidthOf(Frame& child, float width) const {
    if (child.Size.X > 0) return OuterWidth(child);
    return Stretch ? width : std::min(width, OuterWidth(child));
}

float Column::HeightOf(Frame& child, float width) const { return OuterHeight(child, WidthOf(child, width)); }

float Column::ContentWidth() const {
    float width = 0;
    ForEachPlaced([&](Frame& child) { width = std::max(width, OuterWidth(child)); });
    return width;
}

float Column::ContentHeight(float width) const {
    return NaturalLength([&](Frame& child) { return HeightOf(child, width); });
}

void Column::PlaceChildren(const Rect& area) const {
    Line line = Share(area.Height, [&](Frame& child) { return HeightOf(child, area.Width); });
    float top = area.Top() - (area.Height - line.Taken) * (1 - Align.Min.Y);
    ForEachPlaced([&](Frame& child) {
        float width = WidthOf(child, area.Width);
        float height = child.Grow > 0 ? child.Grow * line.PerGrow : OuterHeight(child, width);
        float x = area.X + (area.Width - width) * Align.Min.X;
        Arranger::Put(child, child.Margin.Inside({x, top - height, width, height}));
        top -= height + Spacing;
    });
}

}  // namespace engine
