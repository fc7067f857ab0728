#include "services/analytics/dispatch/start_up_analytics.h"

#include "engine/files/preferences.h"
#include "engine/loop/frame_loop.h"
#include "services/analytics/dispatch/i_analytics_service.h"

using namespace engine;

namespace game {
namespace {

constexpr std::string_view kFirstLaunchKey = "FirstLaunch";

}  // namespace

StartUpAnalytics::StartUpAnalytics(IAnalyticsService& analytics, Preferences& preferences)
    : _analytics(analytics), _isFirstLaunch(!preferences.Has(kFirstLaunchKey)) {
    // If the disk is full, the player is told so when the game is saved, not here.
    if (_isFirstLaunch) Guarded("analytics", [&] { preferences.SetInteger(kFirstLaunchKey, 1); });
}

void StartUpAnalytics::Send(std::string_view stageName) {
    _analytics.SendEvent("technical", {{"step_name", stageName}, {"first_start", _isFirstLaunch ? 1 : 0}}, true);
}

}  // namespace game
