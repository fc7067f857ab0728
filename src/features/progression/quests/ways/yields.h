#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/collections/function_ref.h"

namespace game {

class GameEntity;
class IConfigManager;
struct EntityChain;
struct GameEntityConfig;

// How many steps lead from this item to the wanted one. Empty when none do.
using StepsFrom = engine::FunctionRef<std::optional<int>(std::string_view id)>;

// The fewest steps from the thing to what is wanted, through all that it holds or may still give. Each further use of
// it counts as a step.
std::optional<int> StepsBehind(const GameEntity& thing, const IConfigManager& configs, StepsFrom stepsFrom);
// The same for a thing on closed land, which hasn't been used yet.
std::optional<int> StepsBehindUses(const GameEntityConfig& thing, const IConfigManager& configs, StepsFrom stepsFrom);
// The energy that its next run costs; 0 once the run has begun.
int EnergyToUse(const GameEntity& thing);
// The chain of the house that its parts are for; empty when it gives none.
const std::string& HouseFedBy(const GameEntityConfig& thing);
// Some things name in their draws only placeholders for pieces. This estimates how often such a thing must be used
// until it gives a piece of the chain. Empty if it never does.
std::optional<int> UsesUntilPiece(const GameEntityConfig& thing, const EntityChain& chain,
                                  const IConfigManager& configs);

}  // namespace game
