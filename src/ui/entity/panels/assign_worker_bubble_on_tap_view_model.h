#pragma once

#include "engine/math/color.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameState;
class IEnergyService;
class IEventRouter;
class IWallet;
struct VisualSystemSettings;

enum class AssignButtonState { Workers, SuperWorkers, Energy, Free };
ENUM_NAMES(AssignButtonState, Workers, SuperWorkers, Energy, Free)

// The panel that starts a job which needs a worker, or a generator's rest. Whoever opens it sets its properties, then
// calls Init.
class AssignWorkerBubbleOnTapViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};  // a text's key
    engine::Property<TimeInfo> Time{this};      // TimeLeft is how long the job will really take
    engine::Property<TimeInfo> FullTime{this};  // without the reduction by an event
    engine::Property<bool> ShowLiveOpsTimer{this};
    engine::Property<AssignButtonState> State{this};
    engine::Property<int> NormalWorkersAvailable{this};
    engine::Property<int> NormalWorkersRequired{this};
    engine::Property<bool> HasEnoughNormalWorkers{this};
    engine::Property<int> SuperWorkersAvailable{this};
    engine::Property<int> SuperWorkersRequired{this};
    engine::Property<bool> UseIslandEnergy{this};
    engine::Property<int> CurrencyCount{this};
    engine::Property<engine::Color> EnergyColor{this};
    engine::Property<bool> IsHealingItem{this};
    engine::Event<> AssignButtonClicked;
    engine::Event<> AssignSuperButtonClicked;

    void Construct(IWallet& wallet, IEnergyService& energy, const VisualSystemSettings& settings,
                   const GameState& state, IEventRouter& events);
    // Offers the job to a worker, or to a super worker while no worker is free. Updates the panel when workers become
    // free or busy.
    void OfferWorker();
    void Init();
    void AssignButtonClick() { AssignButtonClicked(); }
    void AssignSuperWorkerButtonClick() { AssignSuperButtonClicked(); }

    BOUND(Title, Time, FullTime, ShowLiveOpsTimer, State, NormalWorkersAvailable, NormalWorkersRequired,
          HasEnoughNormalWorkers, SuperWorkersAvailable, SuperWorkersRequired, UseIslandEnergy, CurrencyCount,
          EnergyColor, IsHealingItem, AssignButtonClick, AssignSuperWorkerButtonClick)
    RECORD_FROM(ViewModelBehaviour, AssignWorkerBubbleOnTapViewModel)

private:
    void OnDestroyed() override;
    void ColorPrice();
    void CountWorkers();

    IWallet* _wallet = nullptr;
    IEnergyService* _energy = nullptr;
    const VisualSystemSettings* _settings = nullptr;
    const GameState* _state = nullptr;
    IEventRouter* _events = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
