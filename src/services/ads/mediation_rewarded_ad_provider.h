/*
 * Handles one rewarded ad at a time, with an ad unit that keeps the next one loaded. Initialize
 * has to come before the first ShowAd, because it subscribes to the notices and requests the first
 * ad.
 */
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/ref.h"
#include "services/ads/ad_unit.h"
#include "services/ads/i_ad_provider.h"

namespace engine {
class IAdNetwork;
class IReports;
struct AdInfo;
}  // namespace engine

namespace game {

class AnalyticsService;
struct SdkSettings;

// Shows the ads that the player asks for, and reports what becomes of them.
class MediationRewardedAdProvider final : public IRewardedAdProvider, public engine::Tracked {
public:
    MediationRewardedAdProvider(engine::IAdNetwork& network, const SdkSettings& settings, AnalyticsService& analytics,
                                engine::IReports& reports);

    void Initialize();

    using IAdProvider::ShowAd;
    bool HasAd() const override { return _unit.IsReady(); }
    void ShowAd(std::function<void()> success, std::function<void()> fail, std::string placement) override;
    void LogUnavailableClick(const std::string& placement) override;

private:
    // None lasts from ShowAd to the first click or reward. Canceled is set only when the ad closes
    // while still at None.
    enum class AdState { None, Clicked, Watched, Canceled };

    void OnHidden();
    void ReportStart(std::string_view result);
    void ReportRevenue(const engine::AdInfo& ad);

    // Kept for its name in the revenue reports; loading and showing go through the unit.
    engine::IAdNetwork& _network;
    AnalyticsService& _analyticsService;
    engine::IReports& _reports;
    AdUnit _unit;
    AdState _adState = AdState::None;
    std::function<void()> _successCallback;
    std::function<void()> _failCallback;
    // Stays set after the ad has closed, so a revenue notice that comes late still finds its
    // placement.
    std::string _currentPlacement;
};

}  // namespace game
