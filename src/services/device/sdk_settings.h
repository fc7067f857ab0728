#pragma once

#include <string>

#include "engine/records/describe.h"

namespace game {

// What a build tells the services outside. A release for a store fills in its own keys.
struct SdkSettings {
    std::string devKey;  // of the event analytics
    bool trackLocation = false;
    int sessionTimeout = 0;  // seconds
    int capacity = 1024;     // of the event store in memory
    std::string SDKKey;      // of the ad network
    std::string RewardedAdUnitId;
    std::string InterstitialAdUnitId;
    std::string OnlineCheckUrl;  // empty: nobody is asked, and the device counts as offline

    RECORD(SdkSettings, devKey, trackLocation, sessionTimeout, capacity, SDKKey, RewardedAdUnitId, InterstitialAdUnitId,
           OnlineCheckUrl)
};

}  // namespace game
