#pragma once

#include "engine/collections/function_ref.h"
#include "engine/math/affine.h"
#include "engine/render/draw_list.h"

namespace engine {

struct Material;

// Adds only the part of what `draw` adds that the material's circle leaves visible. Quads on the circle's edge are cut
// and faded, so this needs neither a shader nor a draw call of its own.
void DrawRevealed(DrawList& list, DrawOrder order, const Affine& worldToScreen, const Material& material,
                  FunctionRef<void(DrawList&)> draw);

}  // namespace engine
