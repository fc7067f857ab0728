#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityProcessor;
class IWallet;
class ZooInventoryDataProvider;
class ZooInventoryService;
struct CommandContext;

struct ZooInventoryAddAnimalCommand {
    EntityPtr Animal;

    RECORD(ZooInventoryAddAnimalCommand, Animal)
};

class ZooInventoryAddAnimalCommandHandler final : public ICommandHandler<ZooInventoryAddAnimalCommand> {
public:
    ZooInventoryAddAnimalCommandHandler(ZooInventoryDataProvider& inventory, IEntityProcessor& entities)
        : _inventory(inventory), _entities(entities) {}

    engine::Task<> Process(ZooInventoryAddAnimalCommand& command, const CommandContext&) override;

private:
    ZooInventoryDataProvider& _inventory;
    IEntityProcessor& _entities;
};

// Takes one animal out, if there is one of this kind.
struct ZooInventoryRemoveAnimalCommand {
    std::string Id;

    RECORD(ZooInventoryRemoveAnimalCommand, Id)
};

class ZooInventoryRemoveAnimalCommandHandler final : public ICommandHandler<ZooInventoryRemoveAnimalCommand> {
public:
    explicit ZooInventoryRemoveAnimalCommandHandler(ZooInventoryDataProvider& inventory) : _inventory(inventory) {}

    engine::Task<> Process(ZooInventoryRemoveAnimalCommand& command, const CommandContext&) override;

private:
    ZooInventoryDataProvider& _inventory;
};

// Buys one pack of slots.
struct ZooInventoryAddSlotsCommand {
    RECORD(ZooInventoryAddSlotsCommand)
};

class ZooInventoryAddSlotsCommandHandler final : public ICommandHandler<ZooInventoryAddSlotsCommand> {
public:
    ZooInventoryAddSlotsCommandHandler(ZooInventoryDataProvider& inventory, IWallet& wallet,
                                       engine::Lazy<ZooInventoryService> service)
        : _inventory(inventory), _wallet(wallet), _service(service) {}

    engine::Task<> Process(ZooInventoryAddSlotsCommand&, const CommandContext&) override;

private:
    ZooInventoryDataProvider& _inventory;
    IWallet& _wallet;
    engine::Lazy<ZooInventoryService> _service;
};

struct AnimalInventoryStatusChangedCommand {
    bool IsUnlocked = false;

    RECORD(AnimalInventoryStatusChangedCommand, IsUnlocked)
};

class AnimalInventoryStatusChangedCommandHandler final : public ICommandHandler<AnimalInventoryStatusChangedCommand> {
public:
    explicit AnimalInventoryStatusChangedCommandHandler(ZooInventoryDataProvider& inventory) : _inventory(inventory) {}

    engine::Task<> Process(AnimalInventoryStatusChangedCommand& command, const CommandContext&) override;

private:
    ZooInventoryDataProvider& _inventory;
};

}  // namespace game
