#pragma once

#include <string>
#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityChainService;
class GameState;

// The first on the board, or null.
EntityPtr FirstAviaryOf(const GameState& state, std::string_view animalId);

// The animal that this one grows into. One of no chain is its own.
const std::string& FinalAnimalOf(const EntityChainService& chains, const std::string& animalId);

}  // namespace game
