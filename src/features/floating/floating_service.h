#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/ref.h"
#include "features/floating/floating_runtime_data.h"
#include "features/floating/i_floating_timing.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class FloatingAdHandler;
class FloatingDataProvider;
class FloatingGiftHandler;
class FloatingViews;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITimeService;
class MapLevelDataProvider;
struct FloatingMapData;

// When floatings come: gifts in waves with growing pauses, and an ad after every few waves.
class FloatingService final : public IFloatingTiming {
public:
    FloatingService(FloatingDataProvider& saved, MapLevelDataProvider& mapLevel, IConfigManager& configs,
                    ICommandsProcessor& commands, IEventRouter& events, ITimeService& time, FloatingGiftHandler& gifts,
                    FloatingAdHandler& ads);

    // Called with every load of a map. A map that was visited before in this run goes on where it stood.
    void InitializeLevel();
    // Before a travel.
    void Cleanup() { _current = nullptr; }
    // Each frame, with the frame's time.
    void TrySpawnGifts(float deltaTime);
    // Lets one come at once, and counts it as one of the wave's. False when none come at the player's level.
    bool SpawnGift();
    bool SpawnAd();

    int IntervalIndex() const override;
    double WaveSpawnInterval() const override { return _current ? _current->WaveSpawnTimeLeft : 0; }
    engine::DateTime NextIntervalReset() const override;
    int GiftsToSpawn() const override { return _current ? _current->GiftSpawnCountLeft : 0; }

private:
    const FloatingMapData& Saved() const;
    void SetGiftConfigs();
    void SetAdConfigs();
    bool ResetIntervalIfDue();
    void CalculateWaveParameters();
    void SetWaveInterval();
    void EndWave();

    FloatingDataProvider& _saved;
    MapLevelDataProvider& _mapLevel;
    IConfigManager& _configs;
    ICommandsProcessor& _commands;
    ITimeService& _time;
    FloatingGiftHandler& _gifts;
    FloatingAdHandler& _ads;
    std::map<std::string, FloatingRuntimeMapData> _maps;
    FloatingRuntimeMapData* _current = nullptr;  // null between two maps
    DisposableCollection _subscriptions;
};

}  // namespace game
