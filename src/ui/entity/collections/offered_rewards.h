#pragma once

#include "engine/collections/function_ref.h"

namespace game {

class GameEntity;
class IConfigManager;
struct GameEntityConfig;

// Calls back for everything that the chest offers, with its index in the offer. Items without a config are logged and
// skipped.
void ForEachOfferedReward(const GameEntity& chest, const IConfigManager& configs,
                          engine::FunctionRef<void(int index, const GameEntityConfig& config, int amount)> visit);

}  // namespace game
