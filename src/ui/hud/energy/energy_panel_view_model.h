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
    engine::Property<bool> IsMaxEnergy{this, true};  // nothing refills
    engine::Property<bool> IsFreeEnergy{this};
    engine::Property<bool> IsLiveOpsIslandEnergy{this};
    // Both in whole seconds, so that their labels are written once a second.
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

    // The amount waits for what is still to be shown. Released, it catches up.
    void HoldEnergy();
    void ReleaseEnergy();
    // While a booster is in the air. Free energy that comes without one shows at once.
    void SetManualFreeEnergyActivation(bool isManual) { manualFreeEnergyActivation = isManual; }
    // A booster has arrived: plays the beginning of free energy. That animation calls the next two.
    void ActivateFreeEnergy();
    void UpdatePanelState();
    void DisableCommonPanel();
    // Shows free energy that is already running.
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
    bool manualFreeEnergyActivation = false;  // free energy shows only after ActivateFreeEnergy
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
    engine::DateTime _lotteryUpdateTime;  // local; when the lottery must be asked again
    bool _energyOfferChecked = false;
    DisposableCollection _disposables;
};

}  // namespace game
