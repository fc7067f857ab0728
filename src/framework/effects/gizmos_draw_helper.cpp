/*
 * Passes one draw call on to each injected drawer, with isSelected always false.
 */
#include "framework/effects/gizmos_draw_helper.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::GizmosDrawHelper)

namespace game {

void GizmosDrawHelper::DrawGizmos() {
    for (IGizmosDrawer& drawer : _gizmosDrawers) drawer.DrawGizmos(false);
}

}  // namespace game
