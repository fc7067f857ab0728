#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/time/time_span.h"
#include "liveops/framework/ui/windows/base_main_live_ops_window.h"

namespace game {

class DovoredoVaruAdditionalRewardViewModel;
class DovoredoVaruProcessor;
class DovoredoVaruService;
class DovoredoVaruSlotMachineViewModel;
class DovoredoVaruUseButtonViewModel;
class IWallet;
class PointerEventPropagator;
class RewardObjectUIController;
class UIService;

// The window of the sweet machine: the reels, the button that spins them, and the track of rewards.
class DovoredoVaruViewModel final : public BaseMainLiveOpsWindow, public engine::IUpdated {
public:
    engine::Property<int> CurrencyAmount{this};
    engine::Property<int> FreeSpinsAmount{this};
    engine::Property<bool> HasFreeSpins{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> AutoSpinsActive{this};
    // A spin or a claim is running. Meanwhile all that a button can do is to end the auto spins.
    engine::Property<bool> InputBlocked{this};
    // The panel that lists the next reward of the track is open.
    engine::Property<bool> RewardPanelActive{this};

    void Construct(DovoredoVaruService& lucks, UIService& ui, IWallet& wallet);

    bool IsOpen() const { return _isOpen && !IsClosing; }
    RewardObjectUIController& Gift() const;
    DovoredoVaruUseButtonViewModel& UseButton() const;
    void SetAutoSpinsActive(bool isActive);
    // Returns whether the window shows anything new.
    bool UpdateCurrencies();
    // So many free spins are won, but not shown until the reels have stopped.
    void HoldFreeSpins(int count) { _heldFreeSpins = count; }
    // Shows the free spins that were held back.
    void ShowFreeSpins();
    // Puts what the spins have won into the window's gift.
    void HoldItems();
    // Called after a claim.
    void ReleaseInput();

    void Close() override;
    void OnUpdate() override;
    void OpenBattlePass() override;
    void PullLever();
    void OpenCombinations();
    void OpenHelpWindow();

    BOUND(CurrencyAmount, FreeSpinsAmount, HasFreeSpins, Timer, AutoSpinsActive, InputBlocked, RewardPanelActive,
          PullLever, OpenCombinations, OpenHelpWindow)
    RECORD_FROM(BaseMainLiveOpsWindow, DovoredoVaruViewModel, _slotMachine, _useButton, _additionalReward, _gift,
                _propagator, _rewardButton)

private:
    void OnInit(const std::string& id) override;
    void OnBeforeClose() override;
    // Returns false while a spin or claim is running, and ends the auto spins.
    bool TryUseButton();

    engine::Ref<DovoredoVaruSlotMachineViewModel> _slotMachine;
    engine::Ref<DovoredoVaruUseButtonViewModel> _useButton;
    engine::Ref<DovoredoVaruAdditionalRewardViewModel> _additionalReward;
    engine::Ref<RewardObjectUIController> _gift;
    engine::Ref<PointerEventPropagator> _propagator;  // a press elsewhere closes the reward panel
    engine::Ref<engine::Object> _rewardButton;        // opens and closes the panel itself, so the propagator ignores it

    const DovoredoVaruService* _lucks = nullptr;
    UIService* _ui = nullptr;
    const IWallet* _wallet = nullptr;
    DovoredoVaruProcessor* _luck = nullptr;
    int _heldFreeSpins = 0;
    bool _isOpen = false;
    bool _wasActive = false;
};

}  // namespace game
