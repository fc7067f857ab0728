#pragma once

#include "engine/collections/function_ref.h"
#include "engine/math/affine.h"
#include "engine/render/draw_list.h"

namespace engine {

struct Material;

// Adds of what `draw` adds only the part that the material's circle leaves, or shows. Quads that its edge crosses are
// cut up and faded, so it needs neither a shader nor a draw call of its own.
void DrawRevealed(DrawList& list, DrawOrder order, const Affine& worldToScreen, const Material& material,
                  FunctionRef<void(DrawList&)> draw);

}  // namespace engine
