#pragma once

#include <memory>

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameAction;
class UIService;

// Plays sparks on something that the player has achieved.
void Shine(const GameEntity& achieved);

// Moves the view to something that the player has achieved, and lets it shine for so many seconds. This comes before
// all windows, also those of a quest or a level that it has finished.
std::shared_ptr<GameAction> ShowOnBoard(UIService& ui, const EntityPtr& achieved, float seconds);

}  // namespace game
