#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class Area;
class GameState;
class IEventProvider;
class IMap;
class ParkReports;
struct VisualSystemSettings;

// Opens an area and takes its price.
struct UnlockLevelAreaCommand {
    int AreaIndex = 0;
    bool IsFree = false;

    RECORD(UnlockLevelAreaCommand, AreaIndex, IsFree)
};

class UnlockLevelAreaCommandHandler final : public ICommandHandler<UnlockLevelAreaCommand> {
public:
    UnlockLevelAreaCommandHandler(IMap& map, GameState& state, IEventProvider& events, AnalyticsService& analytics,
                                  const VisualSystemSettings& visuals, ParkReports& parkReports)
        : _map(map),
          _state(state),
          _events(events),
          _analytics(analytics),
          _visuals(visuals),
          _parkReports(parkReports) {}
    engine::Task<> Process(UnlockLevelAreaCommand& command, const CommandContext&) override;

private:
    void ShowEntities(const Area& area, const Entities& entities);

    IMap& _map;
    GameState& _state;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    const VisualSystemSettings& _visuals;
    const ParkReports& _parkReports;
};

}  // namespace game
