/*
 * Starts the ad network once the lookup of the installation's id has ended, and starts both
 * providers when the network reports that it is initialized.
 */
#include "services/ads/mediation_ad_service.h"

#include "engine/device/reports.h"
#include "engine/tasks/wait.h"
#include "services/ads/i_ad_provider.h"
#include "services/analytics/analytics_service.h"
#include "services/device/application_identity.h"
#include "services/device/sdk_settings.h"

namespace game {

using namespace engine;

MediationAdService::MediationAdService(AnalyticsService& analytics, AppIdentifierStarter& appIdentifier,
                                       IAdNetwork& network, IReports& reports, const SdkSettings& settings)
    : _appIdentifier(appIdentifier),
      _network(network),
      _settings(settings),
      _rewardedAdProvider(network, settings, analytics, reports),
      _interstitialAdProvider(network, settings.InterstitialAdUnitId) {}

void MediationAdService::Initialize() {
    // Subscribed before the network starts, so that the notice can't be missed.
    _network.Initialized.Add(*this, [this] {
        _rewardedAdProvider.Initialize();
        _interstitialAdProvider.Initialize();
    });
    StartNetwork().Forget();
}

Task<> MediationAdService::StartNetwork() {
    // Waits for the lookup to end, not for its success: after a failure the network starts without
    // a user id.
    co_await Until([this] { return _appIdentifier.Initialized; });
    _network.Setup.LogsVerbosely = true;
    // The setup has to be filled in before Start.
    _network.Setup.Key = _settings.SDKKey;
    if (_appIdentifier.IsSuccess) _network.Setup.UserId = _appIdentifier.ProfileID;
    _network.Start();
}

}  // namespace game
