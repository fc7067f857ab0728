/*
 * Runs the animations of the battle pass window: the state of the buy button, the flight of a
 * claimed reward and the drop of the gift at closing.
 */
#include "features/progression/battle_pass/ui/battle_pass_animator.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::BattlePassBuyButtonAnimator)
DEFINE_COMPONENT(game::BattlePassAnimator)

namespace game {

using namespace engine;

void BattlePassBuyButtonAnimator::SetState(bool isBought) { _animator->SetBool("IsBought", isBought); }

void BattlePassAnimator::Init(const BattlePassProcessor& pass) {
    // Only the address is kept, so the pass must outlive its use here, and Init must come before
    // CacheRewardObject.
    _pass = &pass;
    _buyButtonAnimator->SetState(pass.Data().Bought);
}

void BattlePassAnimator::PlayRewardAnimation(Object& source, const BattlePassReward& reward) {
    // Updates the gift's object first, since the flight gets the same controller.
    CacheRewardObject();
    _flights->PlayRewardClaimAnimation(source, RewardObjectController.Get(), reward.RewardId, reward.Amount);
}

void BattlePassAnimator::CacheRewardObject() { RewardObjectController->CacheRewardObject(_pass->RewardObject()); }

void BattlePassAnimator::PlayClose() { RewardObjectController->TrySpawnReward(); }

}  // namespace game
