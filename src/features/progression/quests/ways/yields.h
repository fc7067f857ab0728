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

// None for what doesn't help.
using StepsFrom = engine::FunctionRef<std::optional<int>(std::string_view id)>;

// How many steps lie behind the best that a thing holds or may still give, each further use of it counted as one.
std::optional<int> StepsBehind(const GameEntity& thing, const IConfigManager& configs, StepsFrom stepsFrom);
// The same for one that waits on closed land: all its uses are still to come.
std::optional<int> StepsBehindUses(const GameEntityConfig& thing, const IConfigManager& configs, StepsFrom stepsFrom);
// For its next run; none once that has begun.
int EnergyToUse(const GameEntity& thing);
// The chain of the house whose parts it gives; empty for none.
const std::string& HouseFedBy(const GameEntityConfig& thing);
// What its draws name only by placeholders: the uses until such a thing gives a piece of the chain. None if it never
// does.
std::optional<int> UsesUntilPiece(const GameEntityConfig& thing, const EntityChain& chain,
                                  const IConfigManager& configs);

}  // namespace game
