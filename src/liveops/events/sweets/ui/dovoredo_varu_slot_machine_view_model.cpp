/*
 * Runs a spin from the payment to the celebration. Use takes the result from the processor's slot
 * machine, Start hands it to the reels, and OnLineSpinFinished goes on once they have all stopped:
 * it celebrates, then GoOn starts the next auto spin, frees the input or blocks it for a due
 * reward. _spin holds the result on show, and _spinNumber tells late callbacks whether their spin
 * is still the current one. Init must come before the rest, and Stop ends everything when the
 * window closes.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_slot_machine_view_model.h"

#include <algorithm>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "liveops/events/sweets/ui/dovoredo_varu_additional_reward_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_use_button_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_brindle_animator.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_bubbles.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_line_view_model.h"
#include "liveops/events/sweets/ui/reels/dovoredo_varu_slot_machine_animator.h"
#include "save/constants.h"
#include "services/audio/audio_service.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

DEFINE_COMPONENT(game::DovoredoVaruSlotMachineViewModel)

namespace game {

using namespace engine;

namespace {

// Counts only the first entry for free spins, and gives 0 if there is none.
int FreeSpinsIn(const SlotMachineResult& spin) {
    auto won = std::ranges::find(spin.Reward.Rewards, Constants::kDovoredoVaruFreeSpins, &RewardEntry::ResourceID);
    return won == spin.Reward.Rewards.end() ? 0 : won->Amount;
}

}  // namespace

void DovoredoVaruSlotMachineViewModel::Construct(GameUIViewModel& hud, AudioService& audio) {
    _hud = &hud;
    _audio = &audio;
}

EnergyPanelViewModel& DovoredoVaruSlotMachineViewModel::Energy() const {
    return *_hud->CurrenciesPanel().CurrentPanel().EnergyPanelViewModel();
}

bool DovoredoVaruSlotMachineViewModel::IsSpinning() const {
    return std::ranges::any_of(_machine->Lines(), [](const auto& line) { return line->IsSpinning(); });
}

void DovoredoVaruSlotMachineViewModel::Init(DovoredoVaruProcessor& luck) {
    _luck = &luck;
    _machine->Init([this] { OnLineSpinFinished(); });
    _host->Init();
}

void DovoredoVaruSlotMachineViewModel::Stop() {
    // Makes the finish callback of the current spin stale, so that it can't act on a closed
    // window.
    ++_spinNumber;
    // Without this, a spin still waiting out its pause would pull the lever after the window has
    // closed.
    _start.Kill();
    _audio->PlayDovoredoVaruMachineStop();
    // The counters show at once what won't fly to them any more.
    Energy().ReleaseEnergy();
    if (IsSpinning()) {
        for (const RewardEntry& reward : _spin.Reward.Rewards) _hud->CurrenciesPanel().Release(reward.ResourceID);
    }
    for (const auto& line : _machine->Lines()) line->Init({});
    // The callback that normally gives this lock back has just been made stale, so it must be
    // given back here.
    _luck->SetLockState(false);
}

void DovoredoVaruSlotMachineViewModel::Use(float pause) {
    // Leaves before any counter is held, since nothing below would then release it.
    if (!_window->IsOpen() || !_luck->IsPlayable()) return;
    // The counters wait until the prizes fly to them.
    _hud->CurrenciesPanel().SetManualState(true);
    Energy().HoldEnergy();
    const SlotMachineResult spin = _luck->SlotMachine().Use();
    if (spin.IsSuccess) {
        Start(spin, pause);
    } else {
        Energy().ReleaseEnergy();
        OnNoCurrency();
    }
    // Comes after Start, which has set the held free spins. With 12 in the wallet of which 10 were
    // just won, the window shows 2 until the prize is shown.
    _window->UpdateCurrencies();
    _hud->CurrenciesPanel().SetManualState(false);
}

void DovoredoVaruSlotMachineViewModel::Start(const SlotMachineResult& spin, float pause) {
    _spin = spin;
    // From here on, the finish callback of the spin before no longer counts.
    ++_spinNumber;
    _window->InputBlocked = true;
    _window->HoldItems();
    _machine->AnimateSpin(_spin.Result, GetTargetAnimation(), pause);
    if (pause > 0) {
        _start = After(pause, [this] { PullLever(); }).BoundTo(*this);
    } else {
        PullLever();
    }
    // Winning free spins ends a run of auto spins: the current spin finishes, but GoOn starts no
    // other.
    if (FreeSpinsIn(_spin) > 0) _window->SetAutoSpinsActive(false);
    _window->HoldFreeSpins(FreeSpinsIn(_spin));
    _luck->SetLockState(true);
}

void DovoredoVaruSlotMachineViewModel::PullLever() {
    _audio->PlayDovoredoVaruMachineStart();
    _audio->PlayDovoredoVaruSpinButtonClick();
    _machine->PullLever(GetTargetAnimation());
}

void DovoredoVaruSlotMachineViewModel::OnNoCurrency() {
    _luck->SwitchMultiplier();
    _bubbles->ShowNoCurrencyBubble();
    _window->SetAutoSpinsActive(false);
    // When auto spins run out of currency, the input is still blocked from the last spin. No new
    // spin will free it, so it must happen here.
    _window->InputBlocked = false;
    // Last, so that the button shows the multiplier as it is after the switch.
    _useButton->UpdateButtonState();
}

// Looks only at the first two reels, as the excitement is about the last one: A A B gives Jackpot
// if A is in the list and Rare if not, while A B B gives Default. The result must hold at least
// two symbols.
SpinAnimationType DovoredoVaruSlotMachineViewModel::GetTargetAnimation() const {
    const Symbols& symbols = _spin.Result;
    if (symbols[0] != symbols[1]) return SpinAnimationType::Default;
    return std::ranges::count(_jackpotAnimationSymbols, symbols[0]) ? SpinAnimationType::Jackpot
                                                                    : SpinAnimationType::Rare;
}

void DovoredoVaruSlotMachineViewModel::OnLineSpinFinished() {
    _audio->PlayDovoredoVaruSlotStop();
    // Called for each reel that stops. While another still turns, only the stop sound plays.
    if (IsSpinning()) return;
    _audio->PlayDovoredoVaruMachineStop();
    Energy().ReleaseEnergy();
    CelebrateResult();
    _bubbles->ShowRewardsBubbles(_spin.Reward.IsCombo(), FreeSpinsIn(_spin) > 0, _spin.Reward.RewardVisualCounts);
    _machine->AnimateSpinFinished(_spin.Reward, [self = Ref(this), spin = _spinNumber] {
        // With auto spins, the next spin may have begun.
        if (self && self->_spinNumber == spin) self->OnSpinFinishedAnimFinished();
    });
    // Must follow the celebration and the bubbles, which read _spin: with auto spins, Use replaces
    // it in here.
    GoOn();
    _window->UpdateCurrencies();
    _useButton->UpdateButtonState();
    // Cleared only after a spin, so the free spin look lasts through the last one.
    // UpdateCurrencies above has just renewed the amount.
    if (*_window->FreeSpinsAmount == 0) _window->HasFreeSpins = false;
}

void DovoredoVaruSlotMachineViewModel::CelebrateResult() {
    const size_t prizes = _spin.Reward.Rewards.size();
    if (!_spin.Reward.IsCombo()) {
        // Without a combo the number of prizes picks the sound: three have their own, one or two
        // share another, and none stays silent.
        if (prizes == 3) {
            _audio->PlayDovoredoVaruThreeSlotsReward();
        } else if (prizes > 0) {
            _audio->PlayDovoredoVaruTwoSlotsReward();
        }
    } else if (std::ranges::count(_characterJackpotSymbols, _spin.Result.front())) {
        _audio->PlayDovoredoVaruJackpot();
        _host->PlayJackpot();
    } else {
        if (FreeSpinsIn(_spin) > 0) {
            _audio->PlayDovoredoVaruFreeSpinsAppear();
        } else {
            _audio->PlayDovoredoVaruThreeSlotsReward();
        }
        _host->PlayHappy();
    }
}

// Before the next spin, a reward that is due is claimed, or the event ends.
void DovoredoVaruSlotMachineViewModel::GoOn() {
    if (!_luck->IsPlayable() || _additionalReward->HasRewardDue()) {
        _useButton->DisableAutoSpins();
        BlockInput();
    } else if (*_window->AutoSpinsActive) {
        // After a combo the reels wait, 1.1 seconds by default, so that the win can be seen.
        // Otherwise the next spin starts at once.
        Use(_spin.Reward.IsCombo() ? _comboPause : 0);
    } else {
        _window->InputBlocked = false;
    }
}

// Sets both flags, since LockUse without InputBlocked would make the window's OnUpdate take it as
// a wish to close.
void DovoredoVaruSlotMachineViewModel::BlockInput() {
    _window->InputBlocked = true;
    _useButton->LockUse = true;
}

void DovoredoVaruSlotMachineViewModel::OnSpinFinishedAnimFinished() {
    // If the event has ended meanwhile, no reward is claimed and the input stays as GoOn left it.
    // The lock is given back either way.
    if (_luck->IsPlayable()) {
        if (_additionalReward->HasRewardDue()) {
            _additionalReward->ClaimDueReward();
        } else {
            _window->InputBlocked = false;
        }
    }
    _luck->SetLockState(false);
}

}  // namespace game
