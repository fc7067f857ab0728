/*
 * Turns a spin result into motion: the reels roll to their symbols, and afterwards each reward
 * flies from its reel to the place that counts it. AnimateSpinFinished pairs rewards with reels,
 * and Fly picks the target by resource id. A shared counter joins the flights, so the caller hears
 * back once after those that report a landing.
 */
#include "liveops/events/sweets/ui/reels/dovoredo_varu_slot_machine_animator.h"

#include <memory>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "liveops/events/sweets/ui/dovoredo_varu_additional_reward_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_view_model.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::DovoredoVaruSlotMachineAnimator)

namespace game {

using namespace engine;

void DovoredoVaruSlotMachineAnimator::Construct(UIAnimationsManager& flights, RewardAnimationHelper& claims,
                                                IWallet& wallet) {
    _flights = &flights;
    _claims = &claims;
    _wallet = &wallet;
}

void DovoredoVaruSlotMachineAnimator::Init(const std::function<void()>& onLineFinished) {
    for (const auto& line : _lines) line->Init(onLineFinished);
}

void DovoredoVaruSlotMachineAnimator::AnimateSpin(std::span<const std::string> symbols, SpinAnimationType type,
                                                  float pause) {
    // There must be a symbol for each reel, as the index is not checked against the span.
    for (size_t i = 0; i < _lines.size(); ++i) _lines[i]->SpinTo(symbols[i], type, pause);
}

void DovoredoVaruSlotMachineAnimator::PullLever(SpinAnimationType type) {
    // Rare uses the same cycle as Default; only a jackpot gets the long one.
    _machine->Play(type == SpinAnimationType::Jackpot ? "Machine_run_cycle_long" : "Machine_run_cycle");
    _machine->Play("Machine_run_start");
}

void DovoredoVaruSlotMachineAnimator::AnimateSpinFinished(const SlotMachineResultRewards& rewards,
                                                          std::function<void()> onFinished) {
    // Counts the flights. The last one to land calls onFinished.
    auto flights = std::make_shared<int>(1);
    // The count starts at 1 for the method itself, which gives it back with the last onLanded
    // below. So a flight that lands at once cannot finish the spin while others are still being
    // sent, and a spin without rewards still calls onFinished.
    Landed onLanded = [flights, onFinished = std::move(onFinished)] {
        if (--*flights == 0) onFinished();
    };
    auto fly = [&](const RewardEntry& reward, int amount, DovoredoVaruLineViewModel& from) {
        ++*flights;
        from.PlayWin(rewards.IsCombo());
        Fly(reward.ResourceID, amount, from, onLanded);
    };
    // Rewards has an entry for each positive count only. With counts of {2, 0, 1}, the first
    // reward flies from reel 0 and the second from reel 2.
    auto reward = rewards.Rewards.begin();
    for (size_t i = 0; i < rewards.RewardVisualCounts.size(); ++i) {
        if (rewards.RewardVisualCounts[i] <= 0) continue;
        if (rewards.IsCombo()) {
            // A combo pays from all reels together. An amount of 12 on three reels flies as 4 from
            // each; the division rounds down.
            for (const auto& line : _lines) fly(*reward, reward->Amount / static_cast<int>(_lines.size()), *line);
        } else if (i < _lines.size()) {
            fly(*reward, reward->Amount, *_lines[i]);
        }
        ++reward;
    }
    onLanded();
}

void DovoredoVaruSlotMachineAnimator::Fly(const std::string& id, int amount, DovoredoVaruLineViewModel& from,
                                          const Landed& onLanded) {
    if (id == Constants::kDovoredoVaruFreeSpins) {
        // The component may be gone when the flight lands. Then the visuals are skipped, but the
        // landing still counts, or onFinished would never come.
        auto land = [self = Ref(this), onLanded] {
            if (self) {
                self->_window->ShowFreeSpins();
                self->_freeSpinsEffect->Restart();
            }
            onLanded();
        };
        _flights->SendDovoredoVaruCurrency(id, amount, from.Owner(), *_freeSpins, land);
    } else if (id == Constants::kDovoredoVaruLogs) {
        // The wallet has these logs already. When they land, it may also have those of the next spin, so the number is
        // taken now.
        auto land = [bar = _additionalReward, logs = _wallet->GetCurrencyAmount(id), onLanded] {
            if (bar) bar->OnLogsLanded(logs);
            onLanded();
        };
        _flights->SendDovoredoVaruCurrency(id, amount, from.Owner(), _additionalReward->LogTransform(), land);
    } else {
        _claims->PlayRewardClaimAnimation(from.Owner(), _gift.Get(), id, amount);
        // The claim animation is given no callback, so it counts as landed at once and onFinished
        // does not wait for it.
        onLanded();
    }
}

}  // namespace game
