/*
 * Gives access to one provider for rewarded ads and one for interstitials, after Initialize has
 * started them.
 */
#pragma once

#include "services/ads/i_ad_provider.h"

namespace game {

class IAdService {
public:
    virtual ~IAdService() = default;
    virtual void Initialize() = 0;
    virtual IRewardedAdProvider& RewardedAdProvider() = 0;
    virtual IInterstitialAdProvider& InterstitialAdProvider() = 0;
};

}  // namespace game
