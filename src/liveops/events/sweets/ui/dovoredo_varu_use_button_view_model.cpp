/*
 * Turns taps and holds into single spins, auto spins and multiplier changes. The window owns the
 * flags for blocked input and auto spins, and this button reads them on each update to show its
 * progress and lock. UpdateButtonState copies the machine's state into the bound properties, so it
 * must run after whatever changes the currency or the multiplier. Init has to come first, as it
 * stores the processor.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_use_button_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "liveops/events/sweets/ui/dovoredo_varu_slot_machine_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_bubbles.h"
#include "ui/buttons/hold_button.h"
#include "ui/switchers/state_switchers.h"

namespace game {
using DovoredoVaruButtonStateSwitcher = BaseStateSwitcher<ButtonState>;
}

DEFINE_COMPONENT(game::DovoredoVaruButtonStateSwitcher)
DEFINE_COMPONENT(game::DovoredoVaruUseButtonViewModel)

namespace game {

using namespace engine;

void DovoredoVaruUseButtonViewModel::Init(DovoredoVaruProcessor& luck) {
    _luck = &luck;
    LockUse = false;
    UpdateButtonState();
}

void DovoredoVaruUseButtonViewModel::UpdateButtonState() {
    if (!_luck->IsPlayable()) return;
    DovoredoVaruSlotMachineHandler& machine = _luck->SlotMachine();
    // Free spins come first, so a player without tickets but with free spins doesn't see
    // NoCurrency.
    ButtonState = machine.IsFree()               ? game::ButtonState::FreeSpins
                  : machine.CurrencyAmount() < 1 ? game::ButtonState::NoCurrency
                                                 : game::ButtonState::Default;
    UsePrice = machine.Multiplier();
}

void DovoredoVaruUseButtonViewModel::OnUpdate() {
    // Leaves the display delay out of the bar: with a delay of 0.2 and a duration of 1.2, a hold
    // of 0.7 seconds fills half. Shorter holds than the delay go below zero and are clamped. The
    // duration must be longer than the delay.
    const float held = (_holdButton->Timer() - _displayDelay) / (_holdButton->Duration() - _displayDelay);
    ProgressFillAmount = *_window->AutoSpinsActive ? 1 : std::clamp(held, 0.f, 1.f);
    IsHeld = *ProgressFillAmount > 0;
    IsLocked = LockUse && !*_window->InputBlocked;
}

void DovoredoVaruUseButtonViewModel::SpinClick() {
    if (!*_window->InputBlocked && !LockUse) _slotMachine->Use();
}

void DovoredoVaruUseButtonViewModel::ActivateAutoSpins() {
    if (LockAutoSpin || LockUse) return;
    _window->SetAutoSpinsActive(true);
    _bubbles->ShowAutoScrollOnBubble();
    // During a spin only the flag is set, and the slot machine starts the next spin when the reels
    // have stopped.
    if (!*_window->InputBlocked) _slotMachine->Use();
}

void DovoredoVaruUseButtonViewModel::DisableAutoSpins() {
    if (!*_window->AutoSpinsActive) return;
    _window->SetAutoSpinsActive(false);
    _bubbles->ShowAutoScrollOffBubble();
}

void DovoredoVaruUseButtonViewModel::MultiplierButtonClick() {
    // During a spin this tap stops auto spins and leaves the multiplier alone.
    if (*_window->InputBlocked) return _window->SetAutoSpinsActive(false);
    if (_window->IsClosing || !_luck->IsPlayable()) return;
    const int before = *UsePrice;
    _luck->SwitchMultiplier();
    UpdateButtonState();
    // An unchanged price means that the switch found no other multiplier. Going from 1 to 2 shows
    // a bubble with 2, and coming back to 1 shows none.
    if (*UsePrice == before) {
        _bubbles->ShowNoCurrencyBubble();
    } else if (*UsePrice != 1) {
        _bubbles->ShowMultiplierBubble(*UsePrice);
    }
}

}  // namespace game
