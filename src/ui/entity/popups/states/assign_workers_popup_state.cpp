#include "ui/entity/popups/states/assign_workers_popup_state.h"

#include "board/chains/entity_chain_service.h"
#include "controllers/i_entity_controller.h"
#include "economy/currencies/time_calculation_service.h"
#include "economy/energy/i_energy_service.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/timers/ui/timer_live_ops_services.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"
#include "ui/entity/ui_view_factory.h"

namespace game {

using namespace engine;

namespace {

Task<bool> TrueAfter(Task<> action) {
    co_await action;
    co_return true;
}

}  // namespace

Object* AssignWorkersPopupState::ShowPanel(const EntityPtr& entity, Object& parent,
                                           const IAssignWorkerPlacement* placement) {
    if (!placement) throw std::invalid_argument(entity->Id() + " has no view UI with an IAssignWorkerPlacement");
    auto& bubble = _services.Factory.Create<AssignWorkerBubbleOnTapViewModel>(
        _services.Settings.AssignWorkerBubbleOnTapTemplate, parent, Raised(placement->OnTapAssignWorker()));
    bubble.Title = entity->Config->Name;
    ShowButton(bubble, entity->ConfigAs<StubConfig>());
    ShowTime(bubble, *entity);
    const EntityChain* chain = _chains.GetChainOfEntity(entity->Id());
    bubble.IsHealingItem = chain && chain->Type == EntityType::TwistedHealingItem;
    bubble.Init();

    bubble.AssignButtonClicked.Add(*this, [this, entity] {
        InteractAfter([&] { return TrueAfter(_services.EntityController.ActivateEntity(entity->X(), entity->Y())); });
    });
    bubble.AssignSuperButtonClicked.Add(
        *this, [this, entity] { InteractAfter([&] { return TrueAfter(_workers.AssignSuperWorker(entity)); }); });
    // Reacts to the end of any event: the processor of the one that shortens the time may no longer exist then.
    _services.Events.Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this, entity, shown = Ref(bubble)](const std::string&) {
            if (shown) ShowTime(*shown, *entity);
        })
        .AddTo(_subscriptions);
    return &bubble.Owner();
}

void AssignWorkersPopupState::ShowButton(AssignWorkerBubbleOnTapViewModel& bubble, const StubConfig& stub) const {
    if (!_energy.IsWithoutEnergy() && stub.ActivationResource.find(_energy.EnergyId()) != std::string::npos) {
        bubble.State = AssignButtonState::Energy;
        bubble.UseIslandEnergy = stub.ActivationResource == Constants::kLiveOpsIslandEnergyId;
        bubble.CurrencyCount = stub.ActivationResourceCost;
    } else if (!_workers.IsMapSimulateWorkersAssignment()) {
        bubble.State = AssignButtonState::Free;
    } else {
        bubble.OfferWorker();
    }
}

void AssignWorkersPopupState::ShowTime(AssignWorkerBubbleOnTapViewModel& bubble, const GameEntity& entity) const {
    float seconds = entity.Get<IUpdatableEntity>().TotalTime;
    TimeSpan total = TimeSpan::FromSeconds(seconds);
    bubble.FullTime.SetAndNotify({total, total});
    bubble.Time.SetAndNotify({total, TimeSpan::FromSeconds(_times.GetActualCompletionTime(seconds))});
    bubble.ShowLiveOpsTimer = _timeReduction.IsActive();
}

}  // namespace game
