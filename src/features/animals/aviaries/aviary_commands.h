#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityProcessor;
class IEventProvider;
struct CommandContext;

struct UnlockAviaryCommand {
    EntityPtr Aviary;
    bool IsExisting = false;  // the save has its record already

    RECORD(UnlockAviaryCommand, Aviary, IsExisting)
};

class UnlockAviaryCommandHandler final : public ICommandHandler<UnlockAviaryCommand> {
public:
    UnlockAviaryCommandHandler(GameState& state, IEntityProcessor& entities, IEventProvider& events)
        : _state(state), _entities(entities), _events(events) {}

    engine::Task<> Process(UnlockAviaryCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventProvider& _events;
};

// The animal leaves the board, and lives in the aviary from now on.
struct AddAviaryPartCommand {
    EntityPtr NewPart;
    EntityPtr Aviary;

    RECORD(AddAviaryPartCommand, NewPart, Aviary)
};

class AddAviaryPartCommandHandler final : public ICommandHandler<AddAviaryPartCommand> {
public:
    AddAviaryPartCommandHandler(GameState& state, IEntityProcessor& entities, IEventProvider& events)
        : _state(state), _entities(entities), _events(events) {}

    engine::Task<> Process(AddAviaryPartCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventProvider& _events;
};

// Does nothing unless an upgrade's countdown has run out. The caller starts the next round.
struct FinishAviaryUpgradeCommand {
    EntityPtr Aviary;

    RECORD(FinishAviaryUpgradeCommand, Aviary)
};

class FinishAviaryUpgradeCommandHandler final : public ICommandHandler<FinishAviaryUpgradeCommand> {
public:
    FinishAviaryUpgradeCommandHandler(IEntityProcessor& entities, IEventProvider& events)
        : _entities(entities), _events(events) {}

    engine::Task<> Process(FinishAviaryUpgradeCommand& command, const CommandContext&) override;

private:
    IEntityProcessor& _entities;
    IEventProvider& _events;
};

struct AviaryRepairCommand {
    EntityPtr Aviary;
    int UsesCount = 0;

    RECORD(AviaryRepairCommand, Aviary, UsesCount)
};

class AviaryRepairCommandHandler final : public ICommandHandler<AviaryRepairCommand> {
public:
    explicit AviaryRepairCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(AviaryRepairCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
