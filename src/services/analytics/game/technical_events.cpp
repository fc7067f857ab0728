/*
 * Sends events about loading, the tutorial, errors, performance, test groups, the rating prompt
 * and video ads. The rating and the video ads go through Send, the others through SendAtOnce. The
 * three public video ad methods differ only in the event name and share SendVideoAd, which adds
 * the connection state.
 */
#include "engine/json/json.h"
#include "engine/strings/format.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/dispatch/start_up_analytics.h"
#include "services/analytics/game/analytics_values.h"
#include "services/analytics/game/i_analytics_facts.h"
#include "services/analytics/i_online_status.h"
#include "startup/application_entry.h"

using namespace engine;

namespace game {

void AnalyticsService::SendLoading(int index, Text name, Text description) {
    // The index is padded to two digits, so step 3 with the name "map" becomes "03_map", and the
    // names sort as text in the order of the steps up to 99.
    SendAtOnce("technical", {{"step_name", Format("{0:00}_{1}", index, name)},
                             {"first_start", _startUpAnalytics.IsFirstLaunch()},
                             {"desc", description}});
}

void AnalyticsService::SendTutorial(Text tutorialId, Text step) {
    // Outside the game the step is dropped, not kept for later.
    if (_appEntry->IsInGame()) SendAtOnce("tutorial", {{"tutorial_id", tutorialId}, {"step_name", step}});
}

void AnalyticsService::SendError(Text type, Text place, Text details) {
    SendAtOnce("errors", {{"type", type}, {"place", place}, {"error_name", details}});
}

void AnalyticsService::SendPerformance(int averageFps, int medianFps, int averagePing, int spikes, int memory,
                                       Text board) {
    // The ingredients come from AllIngredients, which in SceneAnalyticsFacts also lists those with
    // an amount of 0.
    SendAtOnce("perfomance", {{"avg_fps", averageFps},
                              {"median_fps", medianFps},
                              {"avg_ping", averagePing},
                              {"spikes", spikes},
                              {"ram", memory},
                              {"board", board},
                              {"ingredients", analytics::Paired(Facts().AllIngredients())}});
}

void AnalyticsService::SendAbGroupAction(Text action, Text test, Text group) {
    // Test and group become one text such as "shop:b", the same form that AbGroupAnalyticsProvider
    // uses in its global parameter.
    SendAtOnce("ab_group", {{"action", action}, {"ab_group_name", Format("{0}:{1}", test, group)}});
}

void AnalyticsService::SendRateUs(Text reason, int rate) {
    Send("rate_us", {{"show_reason", reason}, {"rate_result", rate}});
}

void AnalyticsService::SendVideoAdAvailable(AdType type, Text placement, Text result) {
    SendVideoAd("video_ads_available", type, placement, result);
}

void AnalyticsService::SendVideoAdStart(AdType type, Text placement, Text result) {
    SendVideoAd("video_ads_started", type, placement, result);
}

void AnalyticsService::SendVideoAdWatch(AdType type, Text placement, Text result) {
    SendVideoAd("video_ads_watch", type, placement, result);
}

void AnalyticsService::SendVideoAd(std::string name, AdType type, Text placement, Text result) {
    // A type other than these two gives an empty ad_type, and the event is sent all the same.
    const char* typeName = type == AdType::Rewarded ? "rewarded" : type == AdType::Interstitial ? "interstitial" : "";
    // The connection is read while the event is built, so it tells whether the player was online
    // at that moment and not when the event is delivered.
    Send(std::move(name), {{"ad_type", typeName},
                           {"placement", placement},
                           {"result", result},
                           {"connection", _onlineStatus.IsOnline()}});
}

}  // namespace game
