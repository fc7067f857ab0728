/*
 * Joins two ad providers to one ad network behind the ad service interface. Initialize has to run
 * before either can show anything: the network starts first, and its notice then starts each
 * provider's ad unit, which requests the first ad. The service owns both providers, so the
 * references it hands out are valid as long as it lives.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/device/ads.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "services/ads/ad_unit.h"
#include "services/ads/i_ad_service.h"
#include "services/ads/mediation_rewarded_ad_provider.h"

namespace engine {
class IReports;
}

namespace game {

class AnalyticsService;
class AppIdentifierStarter;
class IRewardedAdProvider;
struct SdkSettings;

// No code waits for an interstitial, so this calls no callback and sends no analytics.
class MediationInterstitialAdProvider final : public IInterstitialAdProvider {
public:
    MediationInterstitialAdProvider(engine::IAdNetwork& network, std::string unitId)
        : _unit(network, engine::AdKind::Interstitial, std::move(unitId)) {}

    // Requests an ad at once, so it is called only when the network has reported that it is
    // initialized.
    void Initialize() { _unit.Start(); }

    using IAdProvider::ShowAd;
    bool HasAd() const override { return _unit.IsReady(); }
    // Does nothing when no ad is ready; a caller that needs to know asks HasAd first.
    void ShowAd(std::function<void()>, std::function<void()>, std::string) override { _unit.ShowIfReady(); }

private:
    AdUnit _unit;
};

// Starts the ad network when the installation has its id, and then both providers.
class MediationAdService final : public IAdService, public engine::Tracked {
public:
    MediationAdService(AnalyticsService& analytics, AppIdentifierStarter& appIdentifier, engine::IAdNetwork& network,
                       engine::IReports& reports, const SdkSettings& settings);

    void Initialize() override;
    IRewardedAdProvider& RewardedAdProvider() override { return _rewardedAdProvider; }
    IInterstitialAdProvider& InterstitialAdProvider() override { return _interstitialAdProvider; }

private:
    // Runs as a task of its own, so Initialize returns while the id is still awaited.
    engine::Task<> StartNetwork();

    AppIdentifierStarter& _appIdentifier;
    engine::IAdNetwork& _network;
    // Read again when the network starts, so the settings must outlive the constructor call.
    const SdkSettings& _settings;
    MediationRewardedAdProvider _rewardedAdProvider;
    MediationInterstitialAdProvider _interstitialAdProvider;
};

}  // namespace game
