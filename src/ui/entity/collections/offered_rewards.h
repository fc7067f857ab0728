#pragma once

#include "engine/collections/function_ref.h"

namespace game {

class GameEntity;
class IConfigManager;
struct GameEntityConfig;

// What the player may choose from a chest, each with its place in the offer. One without a config is logged and passed
// over.
void ForEachOfferedReward(const GameEntity& chest, const IConfigManager& configs,
                          engine::FunctionRef<void(int index, const GameEntityConfig& config, int amount)> visit);

}  // namespace game
