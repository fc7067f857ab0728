#pragma once

#include <memory>

#include "economy/commands/add_rewards_command.h"
#include "simulation/requests/reward_object_spawn_methods.h"

namespace game {

class GameState;
class ICommandsProcessor;
struct RewardObject;

// Choose Later when the next command, or the save system, will save the grant together with something else.
enum class GrantSave { Now, Later };

// Grants the rewards, and shows the board items as a gift on the board.
engine::Task<> GrantAndShow(ICommandsProcessor& commands, GameState& state, AddRewardsCommand grant,
                            GrantSave save = GrantSave::Now);

// For a window that collects what it grants: the board items are added to its gift, which is created if necessary. This
// is done when the call returns; the task ends when the game is saved.
engine::Task<> GrantInto(std::shared_ptr<RewardObject>& gift, ICommandsProcessor& commands, AddRewardsCommand grant,
                         GrantSave save = GrantSave::Now);

// Shows a gift on the board, unless it is there already or about to appear.
void ShowGift(GameState& state, std::shared_ptr<RewardObject> gift,
              RewardObjectSpawnMethod method = ScreenCenterSpawnMethod{});

// For code that keeps a gift between grants. Returns null if the gift has been emptied, or left behind by a travel.
std::shared_ptr<RewardObject> IfStillOnLevel(const GameState& state, std::shared_ptr<RewardObject> gift);

}  // namespace game
