#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/object.h"

namespace engine {
class ScrollView;
}

namespace game {

// Scrolls a point or an item of the content to the middle of the viewport, as far as the content's ends allow. Points
// are in the content's units, from its lower left corner. A speed of 1 scrolls the whole range in a second.
struct ScrollViewFocusExtension {
    static engine::Vector2 CalculateFocusedScrollPosition(engine::ScrollView& scrollView, engine::Vector2 focusPoint);
    static engine::Vector2 CalculateFocusedScrollPosition(engine::ScrollView& scrollView, engine::Object& item);
    static void InstantScroll(engine::ScrollView& scrollView, engine::Vector2 focusPoint);
    static void InstantScroll(engine::ScrollView& scrollView, engine::Object& item);
    static engine::Tween AnimatedScroll(engine::ScrollView& scrollView, engine::Vector2 focusPoint, float speed);
    static engine::Tween AnimatedScroll(engine::ScrollView& scrollView, engine::Object& item, float speed);
};

}  // namespace game
