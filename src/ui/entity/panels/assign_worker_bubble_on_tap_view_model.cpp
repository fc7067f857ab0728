/*
 * Keeps the worker numbers and the color of the energy price current on a panel that starts a job.
 * Construct has to run first, because the other methods use the pointers it stores. From then on
 * OfferWorker recounts workers at each status event, and Init recolors the price at each currency
 * change. OnDestroyed ends both registrations.
 */
#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"

#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/workers/worker_group.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/entity_queries.h"

DEFINE_COMPONENT(game::AssignWorkerBubbleOnTapViewModel)

using namespace engine;

namespace game {

void AssignWorkerBubbleOnTapViewModel::Construct(IWallet& wallet, IEnergyService& energy,
                                                 const VisualSystemSettings& settings, const GameState& state,
                                                 IEventRouter& events) {
    _wallet = &wallet;
    _energy = &energy;
    _settings = &settings;
    _state = &state;
    _events = &events;
}

void AssignWorkerBubbleOnTapViewModel::OfferWorker() {
    _events->Get<WorkerStatusChangedEvent>().Subscribe([this] { CountWorkers(); }).AddTo(_subscriptions);
    CountWorkers();
}

void AssignWorkerBubbleOnTapViewModel::CountWorkers() {
    const int freeWorkers = _state->WorkerGroup->FreeWorkerCount();
    // With 0 free workers and a super worker found, the state is SuperWorkers; with 0 free and
    // none found it stays Workers, and HasEnoughNormalWorkers turns false.
    State = freeWorkers == 0 && FindSuperWorker(*_state) ? AssignButtonState::SuperWorkers : AssignButtonState::Workers;
    // The job takes one worker, so 3 free ones show as 1 of 1.
    NormalWorkersAvailable = std::min(freeWorkers, 1);
    NormalWorkersRequired = 1;
    HasEnoughNormalWorkers = freeWorkers >= 1;
    SuperWorkersAvailable = 1;
    SuperWorkersRequired = 1;
}

void AssignWorkerBubbleOnTapViewModel::Init() {
    // Removing the old handler first lets Init run again without coloring the price twice per
    // change.
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { ColorPrice(); });
    ColorPrice();
}

void AssignWorkerBubbleOnTapViewModel::ColorPrice() {
    // Reads CurrencyCount at this moment, so it has to be set before Init.
    EnergyColor = EnergyPriceColor(*_energy, *_settings, CurrencyCount);
}

void AssignWorkerBubbleOnTapViewModel::OnDestroyed() {
    _subscriptions.Dispose();
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

}  // namespace game
