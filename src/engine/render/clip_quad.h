#pragma once

#include <vector>

#include "engine/math/rect.h"
#include "engine/render/quad.h"

namespace engine {

// Adds the part of a quad that lies inside a rectangle, as up to three quads.
void ClipQuad(const Quad& quad, const Rect& clip, std::vector<Quad>& out);

// The interpolated corner at a fraction of the way from one corner to another.
Vertex CornerBetween(const Vertex& a, const Vertex& b, float t);

}  // namespace engine
