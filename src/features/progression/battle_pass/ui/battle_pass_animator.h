#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class BattlePassProcessor;
class RewardAnimationHelper;
class RewardObjectUIController;
struct BattlePassReward;

// Shows whether the second track is open.
class BattlePassBuyButtonAnimator final : public engine::Component {
public:
    void SetState(bool isBought);
    RECORD_FROM(engine::Component, BattlePassBuyButtonAnimator, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

// Sends what is claimed to the counters, or into the window's gift.
class BattlePassAnimator final : public engine::Component {
public:
    engine::Ref<RewardObjectUIController> RewardObjectController;

    void Construct(RewardAnimationHelper& flights) { _flights = &flights; }
    void Init(const BattlePassProcessor& pass);
    void PlayRewardAnimation(engine::Object& source, const BattlePassReward& reward);
    // Puts the object that holds the claimed board items into the window's gift.
    void CacheRewardObject();
    // The gift drops onto the board.
    void PlayClose();

    RECORD_FROM(engine::Component, BattlePassAnimator, RewardObjectController, _buyButtonAnimator)

private:
    engine::Ref<BattlePassBuyButtonAnimator> _buyButtonAnimator;
    RewardAnimationHelper* _flights = nullptr;
    const BattlePassProcessor* _pass = nullptr;
};

}  // namespace game
