#pragma once

#include "engine/render/quad.h"

namespace engine {

// The level of a page whose pixels suit the size at which a picture is drawn: 0 for the finest. It is the finer one of
// two unless the picture is much smaller, crisp rather than soft.
//
// Software drivers spend a fifth of their time on it if they have to find it for each pixel.
int ShownLevel(const Quad& quad);

}  // namespace engine
