/*
 * Keeps the marks above an entity in step with whether a tap could start it. OnStarted finds the
 * entity through the view above, sets the two values that are worked out once, and then hooks
 * Update to the view's state, worker changes, the wallet and free energy. Each of these runs
 * Update again, which derives CanProduce from CanStart. Construct must come before OnStarted,
 * which uses the services.
 */
#include "ui/entity/bubbles/start_mark.h"

#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/production/i_producing_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::StartMark)

using namespace engine;

namespace game {

namespace {

// Null for a stub that a worker activates.
const StubConfig* PricedStub(const GameEntity& entity) {
    const auto* stub = dynamic_cast<const StubConfig*>(entity.Config);
    return stub && stub->ActivationResource != Constants::kWorkersID ? stub : nullptr;
}

// True when either kind of generator is on timeout; an entity with neither component never rests.
bool IsResting(const GameEntity& entity) {
    const auto* generator = entity.Find<SourceGeneratorComponent>();
    const auto* twisted = entity.Find<TwistedGeneratorComponent>();
    return (generator && generator->IsOnTimeout) || (twisted && twisted->IsOnTimeout);
}

}  // namespace

void StartMark::Construct(EntityUIServices& services, IEnergyService& energy, const IWorkerAssignmentService& workers,
                          const IProducingService& producing) {
    _services = &services;
    _energy = &energy;
    _workers = &workers;
    _producing = &producing;
}

void StartMark::OnStarted() {
    const auto* view = Owner().GetAbove<GameEntityView>();
    // Without an entity nothing is subscribed, so Update never meets a null _entity.
    if (!view || !view->Entity) return;
    _entity = view->Entity;
    TakesEnergy = PricedStub(*_entity) != nullptr;
    IsLarge = _entity->Config->SizeX > 1;

    auto update = [this] { Update(); };
    if (EntityViewUI* bubbles = view->Visual->ViewUI()) bubbles->StateChanged.Add(*this, update);
    _services->Events.Get<WorkerStatusChangedEvent>().Subscribe(update).AddTo(_subscriptions);
    _services->Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == _energy->EnergyId()) Update();
    });
    _energy->FreeEnergyChanged.Add(*this, update);
    Update();
}

void StartMark::Update() {
    const auto* timer = _entity->Find<IUpdatableEntity>();
    // Without a timer, or with one that runs or has finished, the answer is false and the costs
    // aren't looked at.
    CanStart = timer && !timer->IsActive && !timer->IsFinished && HasWhatItTakes();
    CanProduce = *CanStart && !IsResting(*_entity);
}

bool StartMark::HasWhatItTakes() const {
    if (const StubConfig* stub = PricedStub(*_entity)) return _energy->Has(stub->ActivationResourceCost);
    // A resting generator skips this check and falls through to the workers below, so CanStart can
    // be true for it while CanProduce stays false.
    if (_entity->Has<IHasResourcesCost>() && !IsResting(*_entity)) return _producing->CanStart(*_entity);
    return _workers->HasWorkersFor(*_entity) || CanUseSuperWorker(_services->State, *_entity);
}

}  // namespace game
