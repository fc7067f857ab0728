#pragma once

#include "features/progression/battle_pass/ui/cards/battle_pass_reward_view_model.h"

namespace game {

class BattlePassLevelAnimator;

// The card of a level: its number between its two rewards.
class BattlePassLevelViewModel final : public ViewModelBehaviour {
public:
    engine::Property<BattlePassLevelStatus> State{this};
    engine::Property<int> LevelNumber{this};      // from 1
    engine::Property<float> RelativeLevel{this};  // from 0 to 1 along the ladder
    engine::Property<bool> EnableEffects{this};
    BattlePassLevelStatus VisualStatus{};  // what its animator changes it to
    // The argument is the level's index.
    engine::Event<int> FreeRewardClicked;
    engine::Event<int> PaidRewardClicked;

    void Init(int levelIndex, BattlePassLevelStatus levelState, const BattlePassRewardViewInitData& free,
              const BattlePassRewardViewInitData& paid, float relativeLevel);
    void UpdateStatus(BattlePassLevelStatus levelStatus, BattlePassRewardStatus freeStatus,
                      BattlePassRewardStatus paidStatus, bool visualUpdate);
    engine::Object& FreeRewardRoot() const { return _freeReward->Owner(); }
    engine::Object& PaidRewardRoot() const { return _paidReward->Owner(); }

    BOUND(State, LevelNumber, RelativeLevel, EnableEffects)
    RECORD_FROM(ViewModelBehaviour, BattlePassLevelViewModel, _freeReward, _paidReward, _animator)

private:
    engine::Ref<BattlePassRewardViewModel> _freeReward;
    engine::Ref<BattlePassRewardViewModel> _paidReward;
    engine::Ref<BattlePassLevelAnimator> _animator;
};

}  // namespace game
