#pragma once

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class GameState;
class IConfigManager;
class IWallet;
struct ProductConfig;

// Where a character stands in the round of its orders.
enum class OrderPhase { Resting, WithoutOrder, PreOrder, InProgress, Ready };
ENUM_NAMES(OrderPhase, Resting, WithoutOrder, PreOrder, InProgress, Ready)

OrderPhase PhaseOf(const GameEntity& character);
// Those on the board, in its order.
Entities CharactersOf(const GameState& state);
// Null without an order.
const ProductConfig* OrderOf(const GameEntity& character, const IConfigManager& configs);
bool HoldsIngredients(const IWallet& wallet, const ProductConfig& order);

}  // namespace game
