/*
 * Imitates ads with one counter for each type, which tells how many plays are left before the next
 * load.
 */
#include "services/ads/dummy_ads_service.h"

#include <stdexcept>

#include "engine/strings/format.h"

namespace game {

using namespace engine;

Task<> DummyAdsService::Play(AdsType type) {
    constexpr int kStepsOfARound = 3;
    int& counter = type == AdsType::Rewarded ? _rewarded : _interstitial;
    if (counter < 1) {
        // The connection matters only for loading; an ad already loaded still plays without it.
        if (!_isReady) throw std::runtime_error("Ads Service is not ready! Check your connection");
        _logger.Info(Format("Loading next {0} dummy ads. Loaded 2 more ads", type));
        ++counter;
    }
    _logger.Info(Format("Playing {0} dummy ads", type));
    // The counter goes 1, 2, 0: a load sets 1, the first play leaves 2, the second leaves 0.
    counter = (counter + 1) % kStepsOfARound;
    co_return;
}

}  // namespace game
