#pragma once

#include <span>
#include <string>
#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityChainService;
class GameState;
class IWallet;

// The first on the board, or null.
EntityPtr FirstAviaryOf(const GameState& state, std::string_view animalId);

// The animal that this one grows into. One of no chain is its own.
const std::string& FinalAnimalOf(const EntityChainService& chains, const std::string& animalId);

// The first resource of a price that the wallet lacks; null when it can be paid.
const std::string* FirstShortfall(const IWallet& wallet, std::span<const std::string> ids,
                                  std::span<const int> amounts);

}  // namespace game
