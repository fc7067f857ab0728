#include "features/progression/battle_pass/ui/cards/battle_pass_level_animator.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_reward_animators.h"
#include "ui/icons/row_icon_scaler.h"

DEFINE_COMPONENT(game::LevelNumberBattlePassAnimator)
DEFINE_COMPONENT(game::BattlePassLevelAnimator)

namespace game {

using namespace engine;

void LevelNumberBattlePassAnimator::UpdateStatus(bool visualUpdate) {
    using enum BattlePassLevelStatus;
    if (!visualUpdate) return SetStatus();
    BattlePassLevelStatus shown = _level->State, target = _level->VisualStatus;
    if (shown != Collect && target == Collect) Play("Collecting", collectDuration);
    if (shown == Collect && target == Done) Play("Completing", doneDuration);
}

void LevelNumberBattlePassAnimator::SetStatus() {
    if (*_level->State == BattlePassLevelStatus::Collect) _animator->SetBool("Collected", true);
    if (*_level->State == BattlePassLevelStatus::Done) _animator->SetBool("Done", true);
    _animator->Update(0);
}

void LevelNumberBattlePassAnimator::Play(const char* trigger, float seconds) {
    _animator->SetTrigger(trigger);
    _transition.Kill();
    _transition = After(seconds, [this] {
                      _level->State = _level->VisualStatus;
                      SetStatus();
                  }).BoundTo(*this);
}

void BattlePassLevelAnimator::UpdateStatus(bool visualUpdate) {
    _freeRewardAnimator->UpdateStatus();
    _paidRewardAnimator->UpdateStatus();
    _levelNumberAnimator->UpdateStatus(visualUpdate);
    for (const auto& scaler : _iconScalers) scaler->SetRelativeScale(_level->RelativeLevel);
}

}  // namespace game
