/*
 * Declares the activation of entities: ActivateEntity picks the path and the private methods carry
 * it out. The class holds nothing but references, so the services have to outlive it and its
 * running tasks.
 */
#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ICommandsProcessor;
class IEnergyService;
class IEntityMap;
class IEventProvider;
class IUIController;
class IWallet;
class IWorkerAssignmentService;
struct StubConfig;

// Starts the timer of an entity that is not active yet.
class ActivationActions {
public:
    ActivationActions(IEntityMap& map, ICommandsProcessor& commands, IWallet& wallet, IEnergyService& energy,
                      IWorkerAssignmentService& workers, IUIController& ui, IEventProvider& events)
        : _map(map),
          _commands(commands),
          _wallet(wallet),
          _energy(energy),
          _workers(workers),
          _ui(ui),
          _events(events) {}

    engine::Task<> ActivateEntity(int x, int y);

private:
    // Returns 0 when there is nothing to pay, be it by config or because energy is free at the
    // moment.
    int PriceOf(const StubConfig& stub) const;
    // The caller has already compared the cost with the wallet; it is not compared again here. The
    // arguments are copies, so they last across the awaits.
    engine::Task<> ActivateForPrice(EntityPtr entity, std::string resource, int cost);
    engine::Task<> ActivateWithWorker(EntityPtr entity);

    IEntityMap& _map;
    ICommandsProcessor& _commands;
    IWallet& _wallet;
    IEnergyService& _energy;
    IWorkerAssignmentService& _workers;
    IUIController& _ui;
    IEventProvider& _events;
};

}  // namespace game
