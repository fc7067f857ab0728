#pragma once

#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/utils/time_info.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AudioService;
class EnergyPanelAnimator;
class EnergyPanelStateController;
class GameState;
class IConfigManager;
class IEnergyService;
class IEnergyShopService;
class IEventRouter;
class ITimeService;
class IUIController;
class MapLevelService;
class OffersDataProvider;
class ShownWallet;

// The energy of the loaded level, the time until its next unit, and marks for what the energy shop holds.
class EnergyPanelViewModel : public ViewModelBehaviour, public IGameUIInitializable, public engine::IUpdated {
public:
    engine::Property<int> EnergyValue{this};
    engine::Property<int> MaxEnergy{this};
    engine::Property<bool> IsMaxEnergy{this, true};  // it is full, so there is no refill
    engine::Property<bool> IsFreeEnergy{this};
    engine::Property<bool> IsLiveOpsIslandEnergy{this};
    // Both are in whole seconds, so that their labels change only once a second.
    engine::Property<TimeInfo> EnergyUpdateTime{this};
    engine::Property<TimeInfo> FreeEnergyTime{this};
    engine::Property<bool> HasLottery{this};
    engine::Property<bool> HasIslandsFreeEnergy{this};
    engine::Property<bool> HasEnergyOffer{this};

    void Construct(IEnergyService& energy, IEnergyShopService& shop, ShownWallet& wallet, GameState& state,
                   ITimeService& time, IConfigManager& configs, IEventRouter& events, OffersDataProvider& offers,
                   MapLevelService& mapLevels, AudioService& audio, IUIController& ui);
    void Init() override;
    void OpenEnergyPopup();

    // Hold keeps the shown amount until something has been shown. Release shows the real amount again.
    void HoldEnergy();
    void ReleaseEnergy();
    // Call this while a booster flies here. Free energy from elsewhere is shown at once.
    void SetManualFreeEnergyActivation(bool isManual) { manualFreeEnergyActivation = isManual; }
    // Called when a booster has arrived: plays the beginning of free energy. That animation calls the next two
    // functions.
    void ActivateFreeEnergy();
    void UpdatePanelState();
    void DisableCommonPanel();
    // Shows free energy that is running already.
    void RestoreInfinityEnergyState();

    EnergyPanelStateController& StateController() const;
    EnergyPanelAnimator& Animator() const;

    BOUND(EnergyValue, MaxEnergy, IsMaxEnergy, IsFreeEnergy, IsLiveOpsIslandEnergy, EnergyUpdateTime, FreeEnergyTime,
          HasLottery, HasIslandsFreeEnergy, HasEnergyOffer, OpenEnergyPopup)
    RECORD_FROM(ViewModelBehaviour, EnergyPanelViewModel, _stateController, manualFreeEnergyActivation, commonPanel,
                _animator)

private:
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override { _disposables.Dispose(); }

    void CurrencyChangedHandler(const std::string& currency);
    void ShowEnergy(int value);
    void UpdateMaxEnergy();
    void FollowFreeEnergy();
    TimeInfo CountdownTo(engine::DateTime end) const;

    void UpdateLotteryStatus();
    void OnOfferStatusChanged(const std::string& offerId, bool isLaunched);
    void UpdateHasEnergyOffer();

    engine::Ref<EnergyPanelStateController> _stateController;
    bool manualFreeEnergyActivation = false;  // if true, free energy is shown only after ActivateFreeEnergy
    bool _isHeld = false;
    bool _ringsWhenCounting = false;
    engine::Ref<engine::Object> commonPanel;
    engine::Ref<EnergyPanelAnimator> _animator;

    IEnergyService* _energy = nullptr;
    IEnergyShopService* _shop = nullptr;
    ShownWallet* _wallet = nullptr;
    GameState* _state = nullptr;
    ITimeService* _time = nullptr;
    IConfigManager* _configs = nullptr;
    IEventRouter* _events = nullptr;
    OffersDataProvider* _offers = nullptr;
    MapLevelService* _mapLevels = nullptr;
    AudioService* _audio = nullptr;
    IUIController* _ui = nullptr;

    engine::TimeSpan _energyRestorationTime;
    engine::DateTime _lotteryUpdateTime;  // when the lottery must be asked again, in local time
    bool _energyOfferChecked = false;
    DisposableCollection _disposables;
};

}  // namespace game
