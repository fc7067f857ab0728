#pragma once

#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IMap;
class MapMigrationService;

// Locks an area again and moves the player's things out of it.
struct LockLevelAreaCommand {
    int AreaIndex = 0;

    RECORD(LockLevelAreaCommand, AreaIndex)
};

class LockLevelAreaCommandHandler final : public ICommandHandler<LockLevelAreaCommand> {
public:
    LockLevelAreaCommandHandler(IMap& map, GameState& state, MapMigrationService& migration)
        : _map(map), _state(state), _migration(migration) {}
    engine::Task<> Process(LockLevelAreaCommand& command, const CommandContext&) override;

private:
    IMap& _map;
    GameState& _state;
    MapMigrationService& _migration;
};

}  // namespace game
