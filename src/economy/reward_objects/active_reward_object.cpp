#include "economy/reward_objects/active_reward_object.h"

#include <algorithm>
#include <utility>

#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"

namespace game {

void ShowActiveRewardObject(GameState& state) {
    if (auto object = std::exchange(state.ActiveRewardObject, nullptr)) {
        state.RewardsToSpawn.push_back({.Object = std::move(object), .Method = ScreenCenterSpawnMethod{}});
    }
}

std::shared_ptr<RewardObject> IfStillOnLevel(const GameState& state, std::shared_ptr<RewardObject> object) {
    return std::ranges::count(state.RewardObjects, object) > 0 ? object : nullptr;
}

}  // namespace game
