/*
 * Shows a gift in a window and passes it to the board on closing. Init must come before Close,
 * because it stores the object that Close hands on.
 */
#include "ui/rewards/reward_object_popup_view_model.h"

#include "economy/reward_objects/gifts.h"
#include "engine/scene/define_component.h"
#include "simulation/game_state.h"
#include "simulation/views/rewards/reward_object_view_base.h"

DEFINE_COMPONENT(game::RewardObjectPopupViewModel)

namespace game {

void RewardObjectPopupViewModel::Init(std::shared_ptr<RewardObject> rewardObject) {
    _rewardObject = std::move(rewardObject);
    _rewardObjectView->Init(_rewardObject).Forget();
    _rewardObjectView->SetForUI(0);
    _rewardObjectView->ShowRewardCount(false);
}

void RewardObjectPopupViewModel::Close() {
    // The exchange leaves the window without the gift once it is handed over.
    ShowGift(*_gameState, std::exchange(_rewardObject, nullptr));
    UiWindowBase::Close();
}

}  // namespace game
