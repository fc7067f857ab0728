#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/object.h"

namespace engine {
class ScrollView;
}

namespace game {

// Brings a point or an item of a scroll view's content to the middle of its viewport, as far as the ends allow. Points
// count in the content's units from its lower left corner; speeds are whole ranges a second.
struct ScrollViewFocusExtension {
    static engine::Vector2 CalculateFocusedScrollPosition(engine::ScrollView& scrollView, engine::Vector2 focusPoint);
    static engine::Vector2 CalculateFocusedScrollPosition(engine::ScrollView& scrollView, engine::Object& item);
    static void InstantScroll(engine::ScrollView& scrollView, engine::Vector2 focusPoint);
    static void InstantScroll(engine::ScrollView& scrollView, engine::Object& item);
    static engine::Tween AnimatedScroll(engine::ScrollView& scrollView, engine::Vector2 focusPoint, float speed);
    static engine::Tween AnimatedScroll(engine::ScrollView& scrollView, engine::Object& item, float speed);
};

}  // namespace game
