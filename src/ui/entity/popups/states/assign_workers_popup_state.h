#pragma once

#include "framework/disposables/disposable_collection.h"
#include "ui/entity/popups/states/base_entity_popup_state.h"

namespace game {

class AssignWorkerBubbleOnTapViewModel;
class EntityChainService;
class GameEntity;
class IEnergyService;
class IWorkerAssignmentService;
class TimeCalculationService;
class TimeReductionLiveOpsService;
struct EntityUIServices;
struct StubConfig;

// Activates a stub: with a worker, a super worker, energy, or for free.
class AssignWorkersPopupState final : public BaseEntityPopupState {
public:
    AssignWorkersPopupState(EntityUIServices& services, IWorkerAssignmentService& workers,
                            TimeCalculationService& times, TimeReductionLiveOpsService& timeReduction,
                            IEnergyService& energy, EntityChainService& chains)
        : _services(services),
          _workers(workers),
          _times(times),
          _timeReduction(timeReduction),
          _energy(energy),
          _chains(chains) {}

private:
    engine::Object* ShowPanel(const EntityPtr& entity, engine::Object& parent,
                              const IAssignWorkerPlacement* placement) override;
    void OnExit() override { _subscriptions.Dispose(); }
    void ShowButton(AssignWorkerBubbleOnTapViewModel& bubble, const StubConfig& stub) const;
    void ShowTime(AssignWorkerBubbleOnTapViewModel& bubble, const GameEntity& entity) const;

    EntityUIServices& _services;
    IWorkerAssignmentService& _workers;
    TimeCalculationService& _times;
    TimeReductionLiveOpsService& _timeReduction;
    IEnergyService& _energy;
    EntityChainService& _chains;
    DisposableCollection _subscriptions;
};

}  // namespace game
