#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;

// The nearest fixed source that gives items of the same chain, else the level's fixed generator; null when there is
// none.
EntityPtr FindSourceOfItem(std::string_view itemId, engine::Vector2Int from, const GameState& state,
                           const IConfigManager& configs, const EntityChainService& chains);

}  // namespace game
