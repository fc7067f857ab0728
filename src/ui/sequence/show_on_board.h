#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameSequence;
class UIService;

// The view goes to what the player has achieved, and it shines for so long, before any window covers it: be it its own,
// or that of the quest or the level that it brings.
GameSequence& ShowOnBoard(UIService& ui, const EntityPtr& achieved, float seconds);

}  // namespace game
