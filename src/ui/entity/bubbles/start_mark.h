#pragma once

#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IEnergyService;
class IProducingService;
class IWorkerAssignmentService;
struct EntityUIServices;

// Tells a mark over anything on the board whether a tap could start it now. Put it into the mark's template, and bind
// what asks for a tap to "CanStart": then nothing asks for what can't be done.
class StartMark final : public ViewModelBehaviour {
public:
    // It waits for a start, and the worker, the energy or the items for one are there.
    engine::Property<bool> CanStart{this};
    // The same, for a source that would turn energy into things: its rest costs none.
    engine::Property<bool> CanProduce{this};
    // A start takes energy and no worker.
    engine::Property<bool> TakesEnergy{this};
    // Its thing covers several cells.
    engine::Property<bool> IsLarge{this};

    void Construct(EntityUIServices& services, IEnergyService& energy, const IWorkerAssignmentService& workers,
                   const IProducingService& producing);

    BOUND(CanStart, CanProduce, TakesEnergy, IsLarge)
    RECORD_FROM(ViewModelBehaviour, StartMark)

private:
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void Update();
    bool HasWhatItTakes() const;

    EntityUIServices* _services = nullptr;
    IEnergyService* _energy = nullptr;
    const IWorkerAssignmentService* _workers = nullptr;
    const IProducingService* _producing = nullptr;
    EntityPtr _entity;
    DisposableCollection _subscriptions;
};

}  // namespace game
