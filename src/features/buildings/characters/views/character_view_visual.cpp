/*
 * Connects a neighbour's entity view with his decoration, which does the drawing. Most calls run
 * the base class's part first and then pass the matching value on.
 */
#include "features/buildings/characters/views/character_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/decorating/views/decoration_character_view_model.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/i_highlightable_view.h"

DEFINE_COMPONENT(game::CharacterViewVisual)

namespace game {

using namespace engine;

void CharacterViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    decorationCharacter->Init();
}

void CharacterViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    // The phase is derived from the entity at each update, not stored here.
    decorationCharacter->SetPhase(PhaseOf(Entity()));
}

void CharacterViewVisual::SetFront(bool isFront) {
    SetLayer(MainSortingGroup, isFront);
    decorationCharacter->SetFront(EntityLayer(isFront));
}

// The renderer argument is ignored, because the decoration applies the active state to its own
// skin.
void CharacterViewVisual::SetMaterial(SpriteRenderer&) { decorationCharacter->SetMaterial(ActiveVisualState); }

void CharacterViewVisual::OnCleanup() { decorationCharacter->Dispose(); }

}  // namespace game
