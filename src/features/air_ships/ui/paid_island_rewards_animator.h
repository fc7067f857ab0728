#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_rarity.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

enum class PaidIslandRewardState { Locked, Opening, BestReward, AllRewards };
ENUM_NAMES(PaidIslandRewardState, Locked, Opening, BestReward, AllRewards)

// Opens an airship's parcel. A good reward is shown by itself first.
class PaidIslandRewardsAnimator final : public ViewModelBehaviour {
public:
    engine::Property<PaidIslandRewardState> CurrentState{this};

    void PlayOpening(RewardRarity rarestReward);
    void ShowAllRewards();
    void ResetState();

    BOUND(CurrentState)
    RECORD_FROM(ViewModelBehaviour, PaidIslandRewardsAnimator, _parcel, _animator, openAnimationDuration,
                rareRewardsAnimationDelay, rewardsAnimationDelay, returnControlDuration, closedAnimationName,
                openAnimationName, shineAnimationName)

private:
    engine::Ref<engine::Skeleton> _parcel;
    engine::Ref<engine::Animator> _animator;
    float openAnimationDuration = 0;
    float rareRewardsAnimationDelay = 0;
    float rewardsAnimationDelay = 0;
    float returnControlDuration = 0;
    std::string closedAnimationName;
    std::string openAnimationName;
    std::string shineAnimationName;
    engine::Tween _sequence;
};

}  // namespace game
