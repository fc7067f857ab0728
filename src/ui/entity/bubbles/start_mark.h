#pragma once

#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IEnergyService;
class IProducingService;
class IWorkerAssignmentService;
struct EntityUIServices;

// Tells whether a tap could start the thing below a mark now. Put it into the mark's template, and bind whatever asks
// for a tap to "CanStart". So the game never asks for something that isn't possible.
class StartMark final : public ViewModelBehaviour {
public:
    // The thing waits for a start, and the player has the worker, the energy or the items for it.
    engine::Property<bool> CanStart{this};
    // The same, but false for a generator's rest, which costs no energy and makes nothing.
    engine::Property<bool> CanProduce{this};
    // Starting it takes energy, but no worker.
    engine::Property<bool> TakesEnergy{this};
    // The thing covers several cells.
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
