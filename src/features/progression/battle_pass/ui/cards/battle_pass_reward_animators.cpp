/*
 * Animates a reward from the look of its Status to the look of its VisualStatus. The free and the
 * paid UpdateStatus compare the two values to pick a pair of animators, and the shared Play
 * triggers both and copies VisualStatus into Status when the time is over. VisualStatus must
 * therefore be set before UpdateStatus is called, and equal values start nothing.
 */
#include "features/progression/battle_pass/ui/cards/battle_pass_reward_animators.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_reward_view_model.h"

DEFINE_RECORD(game::BattlePassRewardAnimator)
DEFINE_COMPONENT(game::FreeBattlePassRewardAnimator)
DEFINE_COMPONENT(game::PaidBattlePassRewardAnimator)

namespace game {

using namespace engine;

void BattlePassRewardAnimator::Play(Animator& leaving, const char* leave, Animator& coming, const char* come,
                                    float seconds) {
    // Claiming the card's other reward updates this one, too, while its animation still runs.
    if (_transition.IsActive()) return;
    // Both looks have to be active during the change, since one leaves while the other comes.
    leaving.Owner().SetActive(true);
    coming.Owner().SetActive(true);
    leaving.SetTrigger(leave);
    coming.SetTrigger(come);
    // VisualStatus is read when the time is over, so a change that arrived during the animation
    // and was turned away above still reaches Status.
    _transition = After(seconds, [this] { RewardViewModel->Status = RewardViewModel->VisualStatus; }).BoundTo(*this);
}

void FreeBattlePassRewardAnimator::UpdateStatus() {
    using enum BattlePassRewardStatus;
    // The status before Done makes no difference here: Lock, Common and Collect all play the same
    // pair.
    if (*RewardViewModel->Status != Done && RewardViewModel->VisualStatus == Done)
        Play(*collectAnimator, "Collect", *doneAnimator, "Reveal", collectDuration);
}

void PaidBattlePassRewardAnimator::UpdateStatus() {
    using enum BattlePassRewardStatus;
    // The pairs below exclude each other, so one call starts at most one animation. A pair that is
    // not listed plays nothing and leaves Status as it is.
    auto goes = [this](BattlePassRewardStatus from, BattlePassRewardStatus to) {
        return *RewardViewModel->Status == from && RewardViewModel->VisualStatus == to;
    };
    if (goes(Lock, Common)) Play(*lockAnimator, "Hide", *commonAnimator, "Appear", lockToCommonDuration);
    if (goes(Lock, Collect)) Play(*lockAnimator, "Hide", *collectAnimator, "Appear", lockToCollectDuration);
    if (goes(Common, Collect)) Play(*commonAnimator, "Collect", *collectAnimator, "Appear", commonToCollectDuration);
    if (goes(Collect, Done)) Play(*collectAnimator, "Collect", *doneAnimator, "Appear", collectDuration);
}

}  // namespace game
