/*
 * Declares a small sender that joins the park's progress with area ids and an action name in one
 * analytics call. It keeps references only, so the objects passed in must outlive it.
 */
#pragma once

#include <span>
#include <string>
#include <string_view>

namespace game {

class AnalyticsService;
class GameState;
class LiveOpsAnalyticsHelper;
class TwistedParkDataProvider;

// Sends analytics about the areas of the twisted park.
class ParkReports {
public:
    ParkReports(GameState& state, AnalyticsService& analytics, LiveOpsAnalyticsHelper& liveOps,
                TwistedParkDataProvider& park)
        : _state(state), _analytics(analytics), _liveOps(liveOps), _park(park) {}

    // Takes one id or several; the figures sent along describe the whole park, not the single
    // areas.
    void Send(std::span<const std::string> areaIds, std::string_view action) const;

private:
    const GameState& _state;
    AnalyticsService& _analytics;
    const LiveOpsAnalyticsHelper& _liveOps;
    const TwistedParkDataProvider& _park;
};

}  // namespace game
