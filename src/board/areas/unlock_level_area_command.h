#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class Area;
class GameState;
class IEventProvider;
class LiveOpsAnalyticsHelper;
class IMap;
class TwistedParkDataProvider;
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
                                  const VisualSystemSettings& visuals, TwistedParkDataProvider& park,
                                  LiveOpsAnalyticsHelper& liveOps)
        : _map(map),
          _state(state),
          _events(events),
          _analytics(analytics),
          _visuals(visuals),
          _park(park),
          _liveOps(liveOps) {}
    engine::Task<> Process(UnlockLevelAreaCommand& command, const CommandContext&) override;

private:
    void ShowEntities(const Area& area, const Entities& entities);
    void ReportTwistedArea(const Area& area);

    IMap& _map;
    GameState& _state;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    const VisualSystemSettings& _visuals;
    TwistedParkDataProvider& _park;
    LiveOpsAnalyticsHelper& _liveOps;
};

}  // namespace game
