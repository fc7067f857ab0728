#pragma once

#include <algorithm>

#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

// The first of that config on the board, or null.
inline EntityPtr FindEntity(const GameState& state, std::string_view id) {
    auto found = std::ranges::find(state.Entities, id, &GameEntity::Id);
    return found == state.Entities.end() ? nullptr : *found;
}

}  // namespace game
