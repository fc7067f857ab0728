#pragma once

#include <map>
#include <string>

namespace game {

struct FloatingAdParametersConfig;
struct FloatingGiftsByLevelConfig;
struct FloatingGiftsConfig;

// The waves of one map, for this run only. Times are seconds.
struct FloatingRuntimeMapData {
    std::string MapID;
    std::map<int, const FloatingGiftsByLevelConfig*> GiftsByLevelConfigs;
    // The configs for the player's level, null when it has none. The first two are set together or not at all.
    const FloatingGiftsByLevelConfig* CurrentLevelGiftConfig = nullptr;
    const FloatingGiftsConfig* GiftConfig = nullptr;
    const FloatingAdParametersConfig* AdParameters = nullptr;

    float WaveSpawnTimeLeft = 0;  // below 0 while the wave's gifts appear
    int GiftSpawnCountLeft = 0;
    float GiftSpawnTimeLeft = 0;
    float GiftSpawnCooldown = 0;
    int AdWaveCount = 0;  // waves since the last ad
    bool Initialized = false;
    bool IgnoreWaveIncrease = false;  // the pause has just started over, so this wave's end doesn't lengthen it
};

}  // namespace game
