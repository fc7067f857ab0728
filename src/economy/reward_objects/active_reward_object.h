#pragma once

#include <memory>

namespace game {

class GameState;
struct RewardObject;

// Right after an AddRewardsCommand whose board items no window will show: takes the reward object that they went into,
// if there is one, and has it appear in the middle of the screen.
void ShowActiveRewardObject(GameState& state);

// For whoever keeps an object between grants: null once it has been emptied, or left behind by a travel.
std::shared_ptr<RewardObject> IfStillOnLevel(const GameState& state, std::shared_ptr<RewardObject> object);

}  // namespace game
