#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game {

// Keys and settings for external services. Whoever publishes the game must enter his own keys.
struct SdkSettings {
    std::string devKey;  // for the event analytics
    bool trackLocation = false;
    int sessionTimeout = 0;  // seconds
    int capacity = 1024;     // of the events in memory
    std::string SDKKey;      // for the ad network
    std::string RewardedAdUnitId;
    std::string InterstitialAdUnitId;
    std::string OnlineCheckUrl;  // if empty, no host is asked, and the device counts as offline

    RECORD(SdkSettings, devKey, trackLocation, sessionTimeout, capacity, SDKKey, RewardedAdUnitId, InterstitialAdUnitId,
           OnlineCheckUrl)
};

}  // namespace game
