#pragma once

#include "board/undo/merge_data.h"
#include "engine/container/injected.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class AnalyticsService;
class GameState;
class IConfigManager;
class IEnergyService;
class IEntityMap;
class IEntityProcessor;
class IEventProvider;
class IMergeUndoShare;
class IWallet;
class MapLevelDataProvider;
struct MergeSystemSettings;

inline constexpr char kMergeCanceledAction[] = "entities_merge_canceled";

// Brings the items of a merge back, and takes what it gave. Without room for them it does nothing.
struct CancelMergeCommand {
    game::MergeData MergeData;

    RECORD(CancelMergeCommand, MergeData)
};

class CancelMergeCommandHandler final : public ICommandHandler<CancelMergeCommand> {
public:
    CancelMergeCommandHandler(GameState& state, IEntityMap& map, IEntityProcessor& entities, IConfigManager& configs,
                              const MergeSystemSettings& settings, MapLevelDataProvider& mapLevel, IWallet& wallet,
                              IEnergyService& energy, engine::All<IMergeUndoShare> shares, IEventProvider& events,
                              AnalyticsService& analytics)
        : _state(state),
          _map(map),
          _entities(entities),
          _configs(configs),
          _settings(settings),
          _mapLevel(mapLevel),
          _wallet(wallet),
          _energy(energy),
          _shares(std::move(shares)),
          _events(events),
          _analytics(analytics) {}

    engine::Task<> Process(CancelMergeCommand& command, const CommandContext&) override;

private:
    void TakeBack(const std::string& id, int amount);

    const GameState& _state;
    const IEntityMap& _map;
    IEntityProcessor& _entities;
    const IConfigManager& _configs;
    const MergeSystemSettings& _settings;
    MapLevelDataProvider& _mapLevel;
    IWallet& _wallet;
    const IEnergyService& _energy;
    engine::All<IMergeUndoShare> _shares;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
