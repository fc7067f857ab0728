#pragma once

#include "engine/ui/canvas.h"

namespace game {

// Gives a canvas an order of its own, independent of the canvas that it belongs to.
inline void DrawAt(engine::Canvas& canvas, int order) {
    canvas.OverrideSorting = true;
    canvas.SortingOrder = order;
}

}  // namespace game
