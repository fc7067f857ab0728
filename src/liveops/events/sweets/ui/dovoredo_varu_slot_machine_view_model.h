#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "liveops/events/sweets/slot_machine_result.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_animator.h"

namespace game {

class AudioService;
class DovoredoVaruAdditionalRewardViewModel;
class DovoredoVaruBrindleAnimator;
class DovoredoVaruBubbleManager;
class DovoredoVaruProcessor;
class DovoredoVaruSlotMachineAnimator;
class DovoredoVaruUseButtonViewModel;
class DovoredoVaruViewModel;
class EnergyPanelViewModel;
class GameUIViewModel;

// The course of a spin: all that it pays is the player's before the reels move.
class DovoredoVaruSlotMachineViewModel final : public engine::Component {
public:
    void Construct(GameUIViewModel& hud, AudioService& audio);
    void Init(DovoredoVaruProcessor& luck);
    // Spins the reels after so many seconds.
    void Use(float pause = 0);
    // Stops everything, because the window closes.
    void Stop();

    RECORD_FROM(engine::Component, DovoredoVaruSlotMachineViewModel, _jackpotAnimationSymbols, _characterJackpotSymbols,
                _comboPause, _window, _useButton, _additionalReward, _bubbles, _machine, _host)

private:
    using Symbols = std::vector<std::string>;

    EnergyPanelViewModel& Energy() const;
    bool IsSpinning() const;
    void Start(const SlotMachineResult& spin, float pause);
    void PullLever();
    void OnNoCurrency();
    SpinAnimationType GetTargetAnimation() const;
    void OnLineSpinFinished();
    void CelebrateResult();
    void GoOn();
    void BlockInput();
    void OnSpinFinishedAnimFinished();

    Symbols _jackpotAnimationSymbols;  // after two of them the last reel turns for longer
    Symbols _characterJackpotSymbols;  // for three of them the host dances
    float _comboPause = 1.1f;          // seconds between auto spins after a combo
    engine::Ref<DovoredoVaruViewModel> _window;
    engine::Ref<DovoredoVaruUseButtonViewModel> _useButton;
    engine::Ref<DovoredoVaruAdditionalRewardViewModel> _additionalReward;
    engine::Ref<DovoredoVaruBubbleManager> _bubbles;
    engine::Ref<DovoredoVaruSlotMachineAnimator> _machine;
    engine::Ref<DovoredoVaruBrindleAnimator> _host;

    GameUIViewModel* _hud = nullptr;
    AudioService* _audio = nullptr;
    DovoredoVaruProcessor* _luck = nullptr;
    SlotMachineResult _spin;  // the spin that is being shown
    int _spinNumber = 0;
    engine::Tween _start;
};

}  // namespace game
