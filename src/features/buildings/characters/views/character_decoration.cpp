/*
 * Forwards layer, material and order phase unchanged to the current skin. The methods use _skin
 * without a check, so it must be set before the first call.
 */
#include "features/buildings/characters/views/character_decoration.h"

#include "engine/scene/define_component.h"
#include "features/buildings/characters/views/character_skin_controller.h"

DEFINE_COMPONENT(game::CharacterDecoration)

namespace game {

using namespace engine;

void CharacterDecoration::SetFront(SortingLayer layer) { _skin->SetLayer(layer); }

void CharacterDecoration::SetMaterial(VisualState state) { _skin->SetMaterial(state); }

void CharacterDecoration::SetPhase(OrderPhase phase) { _skin->SetPhase(phase); }

}  // namespace game
