#pragma once

#include <string>
#include <vector>

namespace game {

class GameEntity;
class RewardProcessor;

// The ids of what a plain chest may hold; empty for anything else.
std::vector<std::string> ContentsOf(const GameEntity& entity, RewardProcessor& rewards);

}  // namespace game
