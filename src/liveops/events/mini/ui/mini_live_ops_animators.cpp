#include "liveops/events/mini/ui/mini_live_ops_animators.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_levels_view_model.h"

DEFINE_COMPONENT(game::MiniLiveOpsCurrencyAnimator)
DEFINE_COMPONENT(game::MiniLiveOpsLevelAnimator)
DEFINE_COMPONENT(game::MiniLiveOpsPopupAnimator)

namespace game {

using namespace engine;

void MiniLiveOpsCurrencyAnimator::PlayTransitionToBoughtAnimation() { _animator->SetTrigger("BoughtOffer"); }

void MiniLiveOpsCurrencyAnimator::SetForceBoughtAnimation() { _animator->SetTrigger("ForceBought"); }

void MiniLiveOpsCurrencyAnimator::Reset() { _animator->Rebind(); }

void MiniLiveOpsLevelAnimator::PlayFadeInAnimation() { _animator->SetTrigger("FadeIn"); }

void MiniLiveOpsLevelAnimator::PlayFadeOutAnimation() { _animator->SetTrigger("FadeOut"); }

void MiniLiveOpsPopupAnimator::PlayShowingRewardsAnimation(bool ignorePanelAnimation) {
    if (!ignorePanelAnimation) _animator->SetTrigger("ShowRewards");
    _levels->ShowLevels(ignorePanelAnimation ? 0 : delayBetweenRewardsPanelAndRewardsAnimations).Forget();
}

}  // namespace game
