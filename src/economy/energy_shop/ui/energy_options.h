/*
 * Declares the options of the energy window over a common base that the window drives. The window
 * calls Init, then UpdateData as long as it is open, and Clear when it closes. The derived classes
 * publish what the shop's handlers hold as bound properties and fill in two steps: UpdateData to
 * read the shop and Take to act on a click.
 */
#pragma once

#include <string>

#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AdButton;
class BonusEnergyViewModel;
class EnergyShopHandler;
class IEnergyShopProcessor;
class IShopWindows;
class ITimeService;
class IUIController;
class IUiManager;
class IWallet;
class MapLevelService;

// One line of the energy window, which shows one handler of the shop.
class EnergyOptionViewModel : public ViewModelBehaviour {
public:
    engine::Property<bool> IsAvailable{this};  // whether the option is shown
    engine::Property<bool> IsActive{this};     // whether the player can get it now

    // Calls UpdateData, so the services from a derived class's Construct have to be there before
    // this.
    void Init(BonusEnergyViewModel& parentWindow, IEnergyShopProcessor& processor);
    // UpdateData uses the processor without a check, so the window has to stop updating the option
    // when it calls this.
    void Clear() { _processor = nullptr; }
    // Does nothing while the window closes.
    void OnClick();
    // Called by the window in every frame, even for a hidden option, because no event tells when the time or the wallet
    // changes a price.
    virtual void UpdateData() = 0;

    BOUND(IsAvailable, IsActive, OnClick)
    RECORD_FROM(ViewModelBehaviour, EnergyOptionViewModel)

protected:
    // OnClick calls this with _processor set, but doesn't look at IsActive or IsAvailable.
    virtual void Take() = 0;

    IEnergyShopProcessor* _processor = nullptr;
    engine::Ref<BonusEnergyViewModel> _window;
};

class AdEnergyOptionViewModel final : public EnergyOptionViewModel {
public:
    engine::Property<int> EnergyValue{this};
    engine::Property<std::string> Status{this};

    BOUND(EnergyValue, Status)
    RECORD_FROM(EnergyOptionViewModel, AdEnergyOptionViewModel, _adButton)

private:
    // Private here, since the window calls it through the base class.
    void UpdateData() override;
    void Take() override;

    // Shows the ad. UpdateData also refreshes the button's own state in every pass.
    engine::Ref<AdButton> _adButton;
};

// An option that costs coins. If the player has too few, it leads him to the stall.
class PaidEnergyOptionViewModel : public EnergyOptionViewModel {
public:
    void Construct(IWallet& wallet, MapLevelService& mapLevels, IShopWindows& shops);

    RECORD_FROM(EnergyOptionViewModel, PaidEnergyOptionViewModel)

protected:
    // The price only decides between buying and the coin shop. What is charged comes from the
    // handler.
    void Pay(int price, EnergyShopHandler& handler);

private:
    IWallet* _wallet = nullptr;
    MapLevelService* _mapLevels = nullptr;
    IShopWindows* _shops = nullptr;
};

class SoftEnergyOptionViewModel final : public PaidEnergyOptionViewModel {
public:
    engine::Property<int> Price{this};
    engine::Property<int> BonusEnergyValue{this};
    engine::Property<int> EnergyAmount{this};

    BOUND(Price, BonusEnergyValue, EnergyAmount)
    RECORD_FROM(PaidEnergyOptionViewModel, SoftEnergyOptionViewModel)

private:
    void UpdateData() override;
    void Take() override;
};

// Price and amount both follow the player's coins, so they can change from one frame to the next.
class FractionalSoftEnergyOptionViewModel final : public PaidEnergyOptionViewModel {
public:
    engine::Property<int> BundlePrice{this};
    engine::Property<int> BundleBonus{this};

    BOUND(BundlePrice, BundleBonus)
    RECORD_FROM(PaidEnergyOptionViewModel, FractionalSoftEnergyOptionViewModel)

private:
    void UpdateData() override;
    void Take() override;
};

class FreeEnergyOptionViewModel final : public EnergyOptionViewModel {
public:
    // The opposite of IsActive: the wait is shown while the bundle can't be taken.
    engine::Property<bool> ShowTimer{this};
    engine::Property<TimeInfo> Timer{this};
    engine::Property<std::string> Status{this};
    engine::Property<int> EnergyValue{this};

    void Construct(ITimeService& time) { _time = &time; }

    BOUND(ShowTimer, Timer, Status, EnergyValue)
    RECORD_FROM(EnergyOptionViewModel, FreeEnergyOptionViewModel)

private:
    void UpdateData() override;
    void Take() override;

    ITimeService* _time = nullptr;
};

// Counts down to the end of an active round or to the next start. A click leads to another window
// and draws nothing.
class LotteryEnergyOptionViewModel final : public EnergyOptionViewModel {
public:
    engine::Property<TimeInfo> Timer{this};
    engine::Property<std::string> Status{this};
    engine::Property<bool> IsMissed{this};

    void Construct(ITimeService& time, IUIController& ui, IUiManager& windows);
    void ShowHelpWindow();

    BOUND(Timer, Status, IsMissed, ShowHelpWindow)
    RECORD_FROM(EnergyOptionViewModel, LotteryEnergyOptionViewModel)

private:
    void UpdateData() override;
    void Take() override;

    ITimeService* _time = nullptr;
    IUIController* _ui = nullptr;
    IUiManager* _windows = nullptr;
};

// Shows the same amounts as the bundle for coins, but is visible only while the tutorial offers
// it.
class TutorialEnergyOptionViewModel final : public EnergyOptionViewModel {
public:
    engine::Property<std::string> Status{this};
    engine::Property<int> EnergyValue{this};
    engine::Property<int> BonusEnergyValue{this};

    BOUND(Status, EnergyValue, BonusEnergyValue)
    RECORD_FROM(EnergyOptionViewModel, TutorialEnergyOptionViewModel)

private:
    void UpdateData() override;
    void Take() override;
};

}  // namespace game
