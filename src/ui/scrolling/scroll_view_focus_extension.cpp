/*
 * Scrolls a view so that a point or an item comes to the middle of the viewport, at once or with a
 * tween. An item is first turned into a point in the content, and then all calls share one
 * calculation of the normalized position.
 */
#include "ui/scrolling/scroll_view_focus_extension.h"

#include "engine/math/interpolate.h"
#include "engine/ui/widgets/scroll_view.h"

namespace game {

using namespace engine;

namespace {

Vector2 FocusPointOf(ScrollView& scrollView, Object& item) {
    Frame& content = *scrollView.Content;
    Vector2 corner = content.Area().Position();
    Vector2 middle = Frame::Of(item).Area().Center();
    // Going through world space works however deep the item lies in the content. Subtracting the
    // corner makes the result independent of the content's pivot.
    return content.Owner().FromWorld(item.ToWorld(middle)) - corner;
}

}  // namespace

Vector2 ScrollViewFocusExtension::CalculateFocusedScrollPosition(ScrollView& scrollView, Vector2 focusPoint) {
    Vector2 position = scrollView.NormalizedPosition();
    Object& content = scrollView.Content->Owner();
    Vector2 scale = content.LocalScale().XY();
    Vector2 viewport = Frame::Of(*content.Parent()).ActualSize();
    // With content of 1000 at scale 1 and a viewport of 400, 600 is spare. A focus at 500 wants
    // 300, which gives 0.5; a focus at 100 wants -100, which is clamped to 0.
    Vector2 spare = scrollView.Content->ActualSize() * scale - viewport;
    Vector2 wanted = focusPoint * scale - viewport / 2;
    // An axis that doesn't scroll, or whose content fits, keeps its position. The check also
    // prevents a division by zero.
    if (scrollView.Horizontal && spare.X > 0) position.X = Clamp01(wanted.X / spare.X);
    if (scrollView.Vertical && spare.Y > 0) position.Y = Clamp01(wanted.Y / spare.Y);
    return position;
}

Vector2 ScrollViewFocusExtension::CalculateFocusedScrollPosition(ScrollView& scrollView, Object& item) {
    return CalculateFocusedScrollPosition(scrollView, FocusPointOf(scrollView, item));
}

void ScrollViewFocusExtension::InstantScroll(ScrollView& scrollView, Vector2 focusPoint) {
    scrollView.SetNormalizedPosition(CalculateFocusedScrollPosition(scrollView, focusPoint));
}

void ScrollViewFocusExtension::InstantScroll(ScrollView& scrollView, Object& item) {
    InstantScroll(scrollView, FocusPointOf(scrollView, item));
}

Tween ScrollViewFocusExtension::AnimatedScroll(ScrollView& scrollView, Vector2 focusPoint, float speed) {
    // The target is worked out once, before the tween starts.
    Vector2 position = CalculateFocusedScrollPosition(scrollView, focusPoint);
    return scrollView.ScrollTo(position, speed).BySpeed().Ease(Ease::Linear);
}

Tween ScrollViewFocusExtension::AnimatedScroll(ScrollView& scrollView, Object& item, float speed) {
    return AnimatedScroll(scrollView, FocusPointOf(scrollView, item), speed);
}

}  // namespace game
