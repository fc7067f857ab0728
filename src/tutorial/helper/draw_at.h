#pragma once

#include "engine/ui/canvas.h"

namespace game {

// Takes a canvas out of the order of the one above it.
inline void DrawAt(engine::Canvas& canvas, int order) {
    canvas.OverrideSorting = true;
    canvas.SortingOrder = order;
}

}  // namespace game
