/*
 * Derives a drawable's place from its layer, order number and the world height of its object.
 */
#include "engine/graphics/drawable.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(engine::Drawable)
DEFINE_COMPONENT(engine::SortingGroup)

namespace engine {

DrawOrder Drawable::Place() const { return OrderOf(Layer, Order, Owner().ToWorld().Origin.Y); }

}  // namespace engine
