#pragma once

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class GameState;
class IConfigManager;
class IWallet;
struct ProductConfig;

// How far a character's present order has come.
enum class OrderPhase { Resting, WithoutOrder, PreOrder, InProgress, Ready };
ENUM_NAMES(OrderPhase, Resting, WithoutOrder, PreOrder, InProgress, Ready)

OrderPhase PhaseOf(const GameEntity& character);
// The characters on the board, in the order of its list.
Entities CharactersOf(const GameState& state);
// Null when he has no order.
const ProductConfig* OrderOf(const GameEntity& character, const IConfigManager& configs);
bool HoldsIngredients(const IWallet& wallet, const ProductConfig& order);

}  // namespace game
