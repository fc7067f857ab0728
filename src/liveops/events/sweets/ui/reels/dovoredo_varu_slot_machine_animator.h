/*
 * Declares the component that stages a spin for the slot machine. Construct must supply the
 * services and Init the reels' callback before the first spin. PullLever moves only the machine
 * and AnimateSpin only the reels, so a full spin needs both. AnimateSpinFinished does not check
 * that the reels have stopped; the caller learns that from onLineFinished.
 */
#pragma once

#include <functional>
#include <span>
#include <string>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "liveops/events/sweets/slot_machine_result.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_animator.h"

namespace engine {
class Animator;
class Object;
class ParticleSystem;
}  // namespace engine

namespace game {

class DovoredoVaruAdditionalRewardViewModel;
class DovoredoVaruLineViewModel;
class DovoredoVaruViewModel;
class IWallet;
class RewardAnimationHelper;
class RewardObjectUIController;
class UIAnimationsManager;

// Plays a spin: the machine and its reels, and then the flights of what they pay.
class DovoredoVaruSlotMachineAnimator final : public engine::Component {
public:
    void Construct(UIAnimationsManager& flights, RewardAnimationHelper& claims, IWallet& wallet);

    std::span<const engine::Ref<DovoredoVaruLineViewModel>> Lines() const { return _lines; }
    // onLineFinished is called each time that a reel stops.
    void Init(const std::function<void()>& onLineFinished);
    // Symbol i goes to reel i, and all reels share the type and the pause. Throws if a reel lacks
    // its symbol, when the reels before it are already spinning.
    void AnimateSpin(std::span<const std::string> symbols, SpinAnimationType type, float pause);
    void PullLever(SpinAnimationType type);
    // Without a flight to wait for, onFinished runs before this returns.
    void AnimateSpinFinished(const SlotMachineResultRewards& rewards, std::function<void()> onFinished);

    RECORD_FROM(engine::Component, DovoredoVaruSlotMachineAnimator, _machine, _lines, _window, _additionalReward, _gift,
                _freeSpins, _freeSpinsEffect)

private:
    using Landed = std::function<void()>;
    // Each call must lead to exactly one onLanded, or the count of flights is wrong.
    void Fly(const std::string& id, int amount, DovoredoVaruLineViewModel& from, const Landed& onLanded);

    engine::Ref<engine::Animator> _machine;
    std::vector<engine::Ref<DovoredoVaruLineViewModel>> _lines;
    engine::Ref<DovoredoVaruViewModel> _window;
    engine::Ref<DovoredoVaruAdditionalRewardViewModel> _additionalReward;
    engine::Ref<RewardObjectUIController> _gift;
    engine::Ref<engine::Object> _freeSpins;  // the counter of free spins
    engine::Ref<engine::ParticleSystem> _freeSpinsEffect;

    // Not owned, and null until Construct.
    UIAnimationsManager* _flights = nullptr;
    RewardAnimationHelper* _claims = nullptr;
    const IWallet* _wallet = nullptr;
};

}  // namespace game
