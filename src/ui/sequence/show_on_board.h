#pragma once

#include <memory>

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameAction;
class UIService;

// The sparks of something achieved.
void Shine(const GameEntity& achieved);

// The view goes to what the player has achieved, and it shines for so long, before any window covers it: be it its own,
// or that of the quest or the level that it brings.
std::shared_ptr<GameAction> ShowOnBoard(UIService& ui, const EntityPtr& achieved, float seconds);

}  // namespace game
