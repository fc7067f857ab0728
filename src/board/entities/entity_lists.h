#pragma once

#include <string>
#include <string_view>

#include "engine/collections/function_ref.h"
#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
enum class EntityType;

using EntityFilter = engine::FunctionRef<bool(const GameEntity&)>;

// False when the entity has been merged, collected or destroyed.
bool IsOnBoard(const GameState& state, const EntityPtr& entity);
// The entity whose origin is on the cell, or null. An entity that only waits for the cell doesn't count.
EntityPtr StandingAt(const GameState& state, engine::Vector2Int origin);
// The first entity on the board with this id, or null.
EntityPtr FirstWithId(const GameState& state, std::string_view id);
EntityPtr FirstOfType(const GameState& state, EntityType type);
EntityPtr FirstWhere(const GameState& state, EntityFilter fits);
int CountOnBoard(const GameState& state, std::string_view id);
// Sorted by the direct distance, the nearest first. Entities with the same distance keep their order.
Entities SortedByDistance(Entities entities, engine::Vector2Int cell);
// Lists them for log messages.
std::string ListEntities(const Entities& entities, std::string_view separator);

}  // namespace game
