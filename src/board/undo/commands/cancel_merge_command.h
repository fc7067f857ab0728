#pragma once

#include "board/undo/merge_data.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IConfigManager;
class IEntityMap;
class IEntityProcessor;
class IEventProvider;
class MapLevelDataProvider;
struct MergeSystemSettings;

// Undoes a merge: brings its items back, and removes what it has given. Does nothing when there is no room for them.
struct CancelMergeCommand {
    game::MergeData MergeData;

    RECORD(CancelMergeCommand, MergeData)
};

class CancelMergeCommandHandler final : public ICommandHandler<CancelMergeCommand> {
public:
    CancelMergeCommandHandler(GameState& state, IEntityMap& map, IEntityProcessor& entities, IConfigManager& configs,
                              const MergeSystemSettings& settings, MapLevelDataProvider& mapLevel,
                              IEventProvider& events)
        : _state(state),
          _map(map),
          _entities(entities),
          _configs(configs),
          _settings(settings),
          _mapLevel(mapLevel),
          _events(events) {}

    engine::Task<> Process(CancelMergeCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    const IEntityMap& _map;
    IEntityProcessor& _entities;
    const IConfigManager& _configs;
    const MergeSystemSettings& _settings;
    const MapLevelDataProvider& _mapLevel;
    IEventProvider& _events;
};

}  // namespace game
