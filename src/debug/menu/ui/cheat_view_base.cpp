/*
 * Tints the graphics that a view lists as primary or secondary, skipping empty references, so that
 * one template can serve several colour schemes.
 */
#include "debug/menu/ui/cheat_view_base.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CheatViewBase)
DEFINE_COMPONENT(game::CheatSplitterView)

namespace game {

using namespace engine;

void CheatViewBase::ApplyColors(Color primary, Color secondary) {
    for (const Ref<Graphic>& graphic : _primaryGraphics) {
        if (graphic) graphic->Tint = primary;
    }
    for (const Ref<Graphic>& graphic : _secondaryGraphics) {
        if (graphic) graphic->Tint = secondary;
    }
}

}  // namespace game
