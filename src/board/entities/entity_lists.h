#pragma once

#include <string>
#include <string_view>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;

// False once the entity has been merged, collected or destroyed.
bool IsOnBoard(const GameState& state, const EntityPtr& entity);
// The entity with its origin on the cell, or null. One that only waits for the cell doesn't count.
EntityPtr StandingAt(const GameState& state, engine::Vector2Int origin);
// Nearest first, as the crow flies; equally near ones keep their order.
Entities SortedByDistance(Entities entities, engine::Vector2Int cell);
// For messages.
std::string ListEntities(const Entities& entities, std::string_view separator);

}  // namespace game
