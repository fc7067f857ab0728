/*
 * Declares the unlocking of areas, with UnlockArea as the entry and two private helpers for its
 * two outcomes.
 */
#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"

namespace game {

class AnalyticsService;
class Area;
class GameUIViewModel;
class ICommandsProcessor;
class IEntityMap;
class IEventProvider;

// Unlocks an area, or tells the player what is missing.
class AreaActions {
public:
    AreaActions(IEntityMap& map, ICommandsProcessor& commands, IEventProvider& events, AnalyticsService& analytics,
                engine::Lazy<GameUIViewModel> hud)
        : _map(map), _commands(commands), _events(events), _analytics(analytics), _hud(hud) {}

    engine::Task<> UnlockArea(int areaIndex);

private:
    // Meant for an area whose unlock command has finished; it splits the price by resource for
    // analytics.
    void ReportUnlock(const Area& area);
    void SayWhatIsMissing(const std::string& id);

    IEntityMap& _map;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    // Used only when there is something to tell the player, not for the unlock itself.
    engine::Lazy<GameUIViewModel> _hud;
};

}  // namespace game
