#include "offers/ui/rewards/gift_reward_animation.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"

DEFINE_COMPONENT(game::GiftRewardAnimation)

namespace game {

void GiftRewardAnimation::Play() {
    _giftAnimator->SetAnimation(0, _openAnimationName, false);
    _opening.Kill();
    _opening = engine::After(_openAnimationDuration, [this] {
                   _rewardsAnimation->Play();
                   _giftAnimator->SetAnimation(0, _shineAnimationName, true);
               }).BoundTo(*this);
}

void GiftRewardAnimation::ResetAnimation() {
    _opening.Kill();
    _rewardsAnimation->Rewind();
    _rewardsAnimation->Sample();
    _rewardsAnimation->Stop();
    _giftAnimator->SetAnimation(0, _startAnimationName, false);
}

}  // namespace game
