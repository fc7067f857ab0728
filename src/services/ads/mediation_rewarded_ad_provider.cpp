/*
 * Follows a rewarded ad from the player's request until it closes. ShowAd stores the callbacks and
 * the placement and clears the state; the network's notices then move the state on, and OnHidden
 * turns the final state into one callback and one analytics event. One request is tracked at a
 * time, so a new ShowAd replaces the callbacks and placement of the one before.
 */
#include "services/ads/mediation_rewarded_ad_provider.h"

#include <utility>

#include "engine/device/ads.h"
#include "engine/device/reports.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "services/analytics/analytics_service.h"
#include "services/device/sdk_settings.h"

namespace game {

using namespace engine;

namespace {

constexpr auto kRewarded = AnalyticsService::AdType::Rewarded;

}  // namespace

MediationRewardedAdProvider::MediationRewardedAdProvider(IAdNetwork& network, const SdkSettings& settings,
                                                         AnalyticsService& analytics, IReports& reports)
    : _network(network),
      _analyticsService(analytics),
      _reports(reports),
      _unit(network, AdKind::Rewarded, settings.RewardedAdUnitId) {}

// Subscribes to everything first and starts the unit last, so that OnHidden settles an ad before
// the unit requests the next one.
void MediationRewardedAdProvider::Initialize() {
    AdNotices& notices = _unit.Notices();
    // AdLoaded runs the code of its listeners, so an exception there is kept away from the
    // network's notice.
    notices.Loaded.Add(*this, [this](const AdInfo&) { Guarded("ads", [this] { AdLoaded(); }); });
    notices.Displayed.Add(*this, [this](const AdInfo&) { ReportStart("start"); });
    notices.DisplayFailed.Add(*this, [this](const std::string&) { ReportStart("fail"); });
    // A click wins over a reward in either order: it overwrites Watched here, and the reward below
    // changes only None. An ad that was both watched and clicked is therefore reported as clicked.
    notices.Clicked.Add(*this, [this](const AdInfo&) { _adState = AdState::Clicked; });
    notices.RewardReceived.Add(*this, [this](const AdInfo&) {
        if (_adState == AdState::None) _adState = AdState::Watched;
    });
    notices.RevenuePaid.Add(*this, [this](const AdInfo& ad) { Guarded("ads", [&] { ReportRevenue(ad); }); });
    notices.Hidden.Add(*this, [this](const AdInfo&) { OnHidden(); });
    _unit.Start();
}

void MediationRewardedAdProvider::ShowAd(std::function<void()> success, std::function<void()> fail,
                                         std::string placement) {
    _currentPlacement = std::move(placement);
    _successCallback = std::move(success);
    _failCallback = std::move(fail);
    _adState = AdState::None;
    // When no ad is ready, this event is all that happens: ShowIfReady shows nothing, and no
    // callback runs.
    _analyticsService.SendVideoAdAvailable(kRewarded, _currentPlacement, HasAd() ? "success" : "not_available");
    // Comes last because the handlers read the fields set above, even if a notice arrives during
    // this call.
    _unit.ShowIfReady();
}

// Sends the same event as a ShowAd without an ad, but leaves the stored callbacks and placement
// alone.
void MediationRewardedAdProvider::LogUnavailableClick(const std::string& placement) {
    _analyticsService.SendVideoAdAvailable(kRewarded, placement, "not_available");
}

void MediationRewardedAdProvider::OnHidden() {
    // Neither a click nor a reward came before the ad closed. Such an ad ends as canceled and runs
    // the fail callback, while a reward followed by closing ends as watched and runs the success
    // callback.
    if (_adState == AdState::None) _adState = AdState::Canceled;
    const char* result = _adState == AdState::Clicked   ? "clicked"
                         : _adState == AdState::Watched ? "watched"
                                                        : "canceled";
    // Guarded, so that an exception can't cause a second reward, or stop the next ad from loading.
    if (auto action = std::exchange(_adState == AdState::Canceled ? _failCallback : _successCallback, {}))
        Guarded("ads", action);
    _analyticsService.SendVideoAdWatch(kRewarded, _currentPlacement, result);
}

// The placement is that of the latest ShowAd, since the network's notices don't bring it along.
void MediationRewardedAdProvider::ReportStart(std::string_view result) {
    _analyticsService.SendVideoAdStart(kRewarded, _currentPlacement, result);
}

void MediationRewardedAdProvider::ReportRevenue(const AdInfo& ad) {
    LogInfo("Ad revenue paid " + ad.ToText());
    // Both channels get the same revenue, but under different names: 0.02 is sent as amount here
    // and as value below. Only this report names the placement.
    _reports.Send(ReportChannel::Attribution, "ad_revenue",
                  {{"monetization_network", ad.Network},
                   {"mediation_network", _network.Name()},
                   {"currency", "USD"},
                   {"amount", ad.Revenue},
                   {"ad_unit", _unit.Id()},
                   {"ad_type", "Rewarded"},
                   {"placement", _currentPlacement}});
    _reports.Send(ReportChannel::AppAnalytics, "ad_impression",
                  {{"ad_platform", _network.Name()},
                   {"ad_source", ad.Network},
                   {"ad_unit_name", ad.UnitId},
                   {"ad_format", ad.Format},
                   {"value", ad.Revenue},
                   {"currency", "USD"}});
}

}  // namespace game
