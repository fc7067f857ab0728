#pragma once

namespace game {

class GameState;

// Right after an AddRewardsCommand whose board items no window will show: takes the reward object that they went into,
// if there is one, and has it appear in the middle of the screen.
void ShowActiveRewardObject(GameState& state);

}  // namespace game
