#pragma once

#include <cstdint>

#include "engine/records/describe.h"
#include "engine/render/draw_order.h"

namespace engine {

// From back to front. The world and the UI share this order, whichever camera draws them.
enum class SortingLayer : uint8_t {
    Background,
    Default,  // the ground
    EntityBackdrop,
    EntityViews,
    SelectedEntityBack,
    SelectedEntityView,
    FlyingObjects,
    SelectedFlyingObjects,
    UI,
    Overlay,  // canvases over the screen
};
ENUM_NAMES(SortingLayer, Background, Default, EntityBackdrop, EntityViews, SelectedEntityBack, SelectedEntityView,
           FlyingObjects, SelectedFlyingObjects, UI, Overlay)

constexpr DrawOrder OrderOf(SortingLayer layer, int order, float depth = 0) {
    return {static_cast<int>(layer), order, depth};
}

}  // namespace engine
