#include "features/air_ships/ui/paid_island_rewards_animator.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "ui/sounds/play_ui_sound.h"

DEFINE_COMPONENT(game::PaidIslandRewardsAnimator)

namespace game {

using namespace engine;

namespace {

const char* SkinOf(RewardRarity rarestReward) {
    switch (rarestReward) {
        case RewardRarity::Best: return "Yellow";
        case RewardRarity::Rare: return "Purple";
        case RewardRarity::Common: return "White";
    }
    throw std::out_of_range("rarestReward");
}

}  // namespace

void PaidIslandRewardsAnimator::PlayOpening(RewardRarity rarestReward) {
    const bool hasRare = rarestReward != RewardRarity::Common;
    _parcel->SetSkin(SkinOf(rarestReward));
    _parcel->SetToSetupPose();
    _parcel->SetAnimation(0, openAnimationName, false);
    CurrentState = PaidIslandRewardState::Opening;
    PlayUiSound("AirShipParcel");
    _sequence = Sequence()
                    .Wait(openAnimationDuration)
                    .CallAt(hasRare ? rareRewardsAnimationDelay : rewardsAnimationDelay,
                            [this, hasRare] { _animator->SetTrigger(hasRare ? "RareReward" : "Rewards"); })
                    .Call([this] { _parcel->SetAnimation(0, shineAnimationName, true); })
                    .Wait(returnControlDuration)
                    .Call([this, hasRare] {
                        CurrentState = hasRare ? PaidIslandRewardState::BestReward : PaidIslandRewardState::AllRewards;
                    })
                    .BoundTo(*this);
}

void PaidIslandRewardsAnimator::ShowAllRewards() {
    if (_sequence.IsActive()) return;
    _animator->SetTrigger("BestToAllRewards");
    _sequence =
        After(returnControlDuration, [this] { CurrentState = PaidIslandRewardState::AllRewards; }).BoundTo(*this);
}

void PaidIslandRewardsAnimator::ResetState() {
    _sequence.Kill();
    CurrentState = PaidIslandRewardState::Locked;
    _animator->SetTrigger("Reset");
    _parcel->SetAnimation(0, closedAnimationName, true);
    _parcel->SetTrackTime(0, 1);
}

}  // namespace game
