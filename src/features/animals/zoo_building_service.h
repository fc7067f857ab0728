#pragma once

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ICommandsProcessor;
class IEventProvider;
class IWallet;

// Builds the zoo's shops. A call that doesn't fit the building's state, or its price, does nothing.
class ZooBuildingService final {
public:
    ZooBuildingService(ICommandsProcessor& commands, const IWallet& wallet, IEventProvider& events)
        : _commands(commands), _wallet(wallet), _events(events) {}

    void StartBuilding(const EntityPtr& building);
    engine::Task<> FinishBuilding(EntityPtr building);

private:
    ICommandsProcessor& _commands;
    const IWallet& _wallet;
    IEventProvider& _events;
};

}  // namespace game
