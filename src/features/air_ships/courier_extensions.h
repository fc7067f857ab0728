#pragma once

#include "simulation/game_state.h"
#include "simulation/requests/i_view_courier.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/rewards/reward_object_view_base.h"

namespace game {

// The courier airship whose reward object was opened last in this frame; null when another kind was opened.
inline engine::Ref<engine::Component> GetCourier(const GameState& state) {
    if (state.RewardsToRemove.empty()) return nullptr;
    RewardObjectViewBase* view = state.RewardsToRemove.back().View.Get();
    return dynamic_cast<IViewCourier*>(view) ? view : nullptr;
}

}  // namespace game
