/*
 * Declares the components that bring a pass card from its shown state to a new one.
 * BattlePassLevelAnimator refers to the card's view model, to one reward animator for each track,
 * to the number's animator and to a list of icon scalers. LevelNumberBattlePassAnimator has an
 * engine animator, durations and a transition of its own.
 */
#pragma once

#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class BattlePassLevelViewModel;
class BattlePassRewardAnimator;
class RowIconScaler;

class LevelNumberBattlePassAnimator final : public engine::Component {
public:
    void UpdateStatus(bool visualUpdate);
    RECORD_FROM(engine::Component, LevelNumberBattlePassAnimator, _level, _animator, collectDuration, doneDuration)

private:
    void SetStatus();
    void Play(const char* trigger, float seconds);

    engine::Ref<BattlePassLevelViewModel> _level;
    engine::Ref<engine::Animator> _animator;
    float collectDuration = 0.4f;
    float doneDuration = 0.4f;
    engine::Tween _transition;
};

// Brings all parts of a card up to date.
class BattlePassLevelAnimator final : public engine::Component {
public:
    // BattlePassLevelViewModel::UpdateStatus calls this last. With visualUpdate, State still holds
    // the old status here while VisualStatus holds the new one.
    void UpdateStatus(bool visualUpdate);
    RECORD_FROM(engine::Component, BattlePassLevelAnimator, _level, _freeRewardAnimator, _paidRewardAnimator,
                _levelNumberAnimator, _iconScalers)

private:
    engine::Ref<BattlePassLevelViewModel> _level;
    engine::Ref<BattlePassRewardAnimator> _freeRewardAnimator;
    engine::Ref<BattlePassRewardAnimator> _paidRewardAnimator;
    engine::Ref<LevelNumberBattlePassAnimator> _levelNumberAnimator;
    std::vector<engine::Ref<RowIconScaler>> _iconScalers;
};

}  // namespace game
