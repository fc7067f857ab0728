#pragma once

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class DovoredoVaruBubbleManager;
class DovoredoVaruProcessor;
class DovoredoVaruSlotMachineViewModel;
class DovoredoVaruViewModel;
class HoldButton;

enum class ButtonState { Default, FreeSpins, NoCurrency };
ENUM_NAMES(ButtonState, Default, FreeSpins, NoCurrency)

// The button that spins the reels, once for a tap and on and on for a hold, and beside it the multiplier.
class DovoredoVaruUseButtonViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<game::ButtonState> ButtonState{this};
    engine::Property<int> UsePrice{this};  // the multiplier
    // How far the hold has come towards auto spins; full while they run.
    engine::Property<float> ProgressFillAmount{this};
    engine::Property<bool> IsHeld{this};

    engine::Property<bool> IsLocked{this};  // also when nothing runs, until the window is opened again

    bool LockUse = false;       // no spin may start
    bool LockAutoSpin = false;  // set by lessons

    void Init(DovoredoVaruProcessor& luck);
    void UpdateButtonState();
    void OnUpdate() override;

    void SpinClick();
    void ActivateAutoSpins();
    void DisableAutoSpins();
    void MultiplierButtonClick();

    BOUND(ButtonState, UsePrice, ProgressFillAmount, IsHeld, IsLocked, SpinClick, ActivateAutoSpins, DisableAutoSpins,
          MultiplierButtonClick)
    RECORD_FROM(ViewModelBehaviour, DovoredoVaruUseButtonViewModel, _window, _slotMachine, _bubbles, _holdButton,
                _displayDelay)

private:
    engine::Ref<DovoredoVaruViewModel> _window;
    engine::Ref<DovoredoVaruSlotMachineViewModel> _slotMachine;
    engine::Ref<DovoredoVaruBubbleManager> _bubbles;
    engine::Ref<HoldButton> _holdButton;
    float _displayDelay = 0.2f;  // a hold that is shorter, in seconds, looks like a tap

    DovoredoVaruProcessor* _luck = nullptr;
};

}  // namespace game
