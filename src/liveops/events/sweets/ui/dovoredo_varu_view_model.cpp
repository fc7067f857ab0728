/*
 * Ties the sweet machine's window together. OnInit finds the processor and passes it to the reels,
 * the button and the reward track; OnUpdate then refreshes the timer and the currencies and
 * decides when the window must close. InputBlocked means that a spin or a reward is under way, and
 * the button's LockUse that no new spin may start. Closing during a spin is put off through these
 * two flags, and OnBeforeClose stops the reels and hands over the items held back.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_view_model.h"

#include <utility>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/sweets/ui/dovoredo_varu_additional_reward_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_combinations_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_slot_machine_view_model.h"
#include "liveops/events/sweets/ui/dovoredo_varu_use_button_view_model.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/rewards/reward_object.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/pointer_event_propagator.h"

DEFINE_COMPONENT(game::DovoredoVaruViewModel)

namespace game {

using namespace engine;

void DovoredoVaruViewModel::Construct(DovoredoVaruService& lucks, UIService& ui, IWallet& wallet) {
    _lucks = &lucks;
    _ui = &ui;
    _wallet = &wallet;
}

void DovoredoVaruViewModel::OnInit(const std::string& id) {
    _luck = _lucks->TryGetProcessor(id);
    if (!_luck) return LogError("not found service with id " + id + "!");
    ID = id;
    // Subscribes only once per opening, even if OnInit runs again while the window is open.
    if (!std::exchange(_isOpen, true)) {
        _propagator->ProcessedEvent.Add(*this, [this](Object& pressed) {
            if (&pressed != _rewardButton.Get()) RewardPanelActive = false;
        });
    }
    // The starting point for OnUpdate, which closes the window when the event stops being active.
    // An event that was inactive from the start doesn't count as such a change.
    _wasActive = _luck->Data().Status == LiveOpsStatus::Active;
    InputBlocked = false;
    SetAutoSpinsActive(false);
    _slotMachine->Init(*_luck);
    _useButton->Init(*_luck);
    ShowFreeSpins();
    _additionalReward->Init(*_luck);
}

RewardObjectUIController& DovoredoVaruViewModel::Gift() const { return *_gift; }
DovoredoVaruUseButtonViewModel& DovoredoVaruViewModel::UseButton() const { return *_useButton; }

void DovoredoVaruViewModel::SetAutoSpinsActive(bool isActive) {
    if (AutoSpinsActive.Set(isActive) && _luck->IsPlayable()) _luck->SlotMachine().AutoSpinsActive = isActive;
}

bool DovoredoVaruViewModel::UpdateCurrencies() {
    const bool isNew = CurrencyAmount.Set(_wallet->GetCurrencyAmount(Constants::kDovoredoVaruCurrency));
    // isNew stands last on purpose: put first, a change of tickets would skip this Set, and the
    // free spins would stay out of date.
    return FreeSpinsAmount.Set(_wallet->GetCurrencyAmount(Constants::kDovoredoVaruFreeSpins) - _heldFreeSpins) || isNew;
}

void DovoredoVaruViewModel::ShowFreeSpins() {
    // The held spins must be dropped before the count, so that those just won appear in it.
    _heldFreeSpins = 0;
    UpdateCurrencies();
    HasFreeSpins = *FreeSpinsAmount > 0;
    _useButton->UpdateButtonState();
}

void DovoredoVaruViewModel::HoldItems() {
    // Takes the processor's items only while the gift neither shows nor holds any, so repeated
    // calls, at each spin and on closing, replace nothing.
    if (_luck->RewardObject && !_gift->View && !_gift->CachedRewardObject)
        _gift->CacheRewardObject(_luck->RewardObject);
}

// Clears both flags together: with LockUse left on, OnUpdate would take the freed input as a wish
// to leave and close the window.
void DovoredoVaruViewModel::ReleaseInput() {
    InputBlocked = false;
    _useButton->LockUse = false;
}

void DovoredoVaruViewModel::OnUpdate() {
    if (!IsOpen()) return;
    Timer = _luck->TimeLeft();
    // The pass can open over this window, and pays tokens.
    if (!*InputBlocked && UpdateCurrencies()) _useButton->UpdateButtonState();
    // The event pays its items only on its own map.
    const bool isElsewhere = !_luck->IsCurrentMapValid();
    if (isElsewhere) SetAutoSpinsActive(false);
    const bool isOver = isElsewhere || _luck->GetRemainingTime() <= 0 || !_luck->IsPlayable();
    // If the player taps "Close" during a spin, the window closes when that has ended.
    const bool wantsToLeave = _useButton->LockUse && !*InputBlocked;
    // Goes straight to the base class, as the Close below would only set LockUse while input is
    // blocked. If the event can't be completed yet, the next update tries again.
    if ((isOver || wantsToLeave) && _luck->CanBeCompleted()) return BaseMainLiveOpsWindow::Close();
    const bool isActive = _luck->Data().Status == LiveOpsStatus::Active;
    if (std::exchange(_wasActive, isActive) && !isActive) Close();
}

// Also has an effect: a press during a spin ends the auto spins, even though the press itself is
// refused.
bool DovoredoVaruViewModel::TryUseButton() {
    if (*InputBlocked) SetAutoSpinsActive(false);
    return !*InputBlocked && !IsClosing;
}

void DovoredoVaruViewModel::Close() {
    if (TryUseButton()) return BaseMainLiveOpsWindow::Close();
    // The wish to close is kept here. TryUseButton has ended the auto spins, so the input comes
    // free after this spin and OnUpdate closes the window.
    _useButton->LockUse = true;
}

void DovoredoVaruViewModel::OnBeforeClose() {
    BaseMainLiveOpsWindow::OnBeforeClose();
    // Lets the cleanup run once per opening, and skips it if OnInit found no processor.
    if (!std::exchange(_isOpen, false)) return;
    _propagator->ProcessedEvent.RemoveAllOf(*this);
    _slotMachine->Stop();
    _additionalReward->Clear();
    // The order matters: the items are read from the processor, then spawned, and only then
    // forgotten there. Reset earlier, items not yet cached would be lost.
    HoldItems();
    _gift->TrySpawnReward();
    _luck->RewardObject = nullptr;
}

void DovoredoVaruViewModel::OpenBattlePass() {
    if (TryUseButton()) BaseMainLiveOpsWindow::OpenBattlePass();
}

void DovoredoVaruViewModel::PullLever() { _useButton->SpinClick(); }

void DovoredoVaruViewModel::OpenCombinations() {
    if (!TryUseButton()) return;
    _ui->ShowWindow<DovoredoVaruCombinationsViewModel>(
        [id = ID](DovoredoVaruCombinationsViewModel& combinations) { combinations.Init(id); });
}

void DovoredoVaruViewModel::OpenHelpWindow() {
    if (!TryUseButton()) return;
    _ui->ShowWindow<TutorialHelpViewModel>(
        [](TutorialHelpViewModel& help) { help.ShowClosable("DovoredoVaru", "Brindle"); });
}

}  // namespace game
