/*
 * Shows one slot of a house by switching between objects for its states, with at most one active.
 */
#include "features/buildings/houses/views/house_part_visual.h"

#include "engine/graphics/sprite_ref.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "simulation/views/i_highlightable_view.h"

DEFINE_COMPONENT(game::HousePartVisual)

namespace game {

using namespace engine;

void HousePartVisual::SetSprite(const SpriteRef& sprite) { MainObject->Sprite = sprite; }

void HousePartVisual::SetState(HousePartState state) {
    // Disabled matches none of the three comparisons, so it hides everything.
    DefaultPlatform->Owner().SetActive(state == HousePartState::Default);
    PreparedObject->SetActive(state == HousePartState::Prepared);
    MainObject->Owner().SetActive(state == HousePartState::Full);
}

void HousePartVisual::SetFront(bool isFront) {
    // Hidden renderers get the layer too, so a later change of state needs no new call.
    MainObject->Layer = DefaultPlatform->Layer = PreparedPlatform->Layer = EntityLayer(isFront);
}

}  // namespace game
