#pragma once

#include "engine/render/quad.h"

namespace engine {

// The level of a page that suits the size at which a picture is drawn: 0 for the finest. Between two levels it chooses
// the finer one unless the picture is much smaller, so that it looks sharp.
// Calculated here, since software drivers spend a fifth of their time on it when they do it for each pixel.
int ShownLevel(const Quad& quad);

}  // namespace engine
