#include "features/floating/floating_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "features/floating/commands/floating_commands.h"
#include "features/floating/floating_ad_handler.h"
#include "features/floating/floating_gift_handler.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/transport_configs.h"
#include "save/sections/floating_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

FloatingService::FloatingService(FloatingDataProvider& saved, MapLevelDataProvider& mapLevel, IConfigManager& configs,
                                 ICommandsProcessor& commands, IEventRouter& events, ITimeService& time,
                                 FloatingGiftHandler& gifts, FloatingAdHandler& ads)
    : _saved(saved),
      _mapLevel(mapLevel),
      _configs(configs),
      _commands(commands),
      _time(time),
      _gifts(gifts),
      _ads(ads) {
    auto followLevel = [this](int) {
        if (!_current) return;
        SetGiftConfigs();
        SetAdConfigs();
    };
    events.Get<PlayerLevelChangedEvent>().Subscribe(followLevel).AddTo(_subscriptions);
}

void FloatingService::InitializeLevel() {
    const std::string& mapId = _mapLevel.Data->LevelId;
    if (!FindFloatingData(_saved, mapId)) _saved.Data->MapData.push_back({.MapID = mapId});
    _current = &_maps[mapId];
    _current->MapID = mapId;
    for (const auto* row : _configs.Get<FloatingGiftsByLevelConfig>()) {
        if (row->LevelId == mapId) _current->GiftsByLevelConfigs[row->Level] = row;
    }
    SetGiftConfigs();
    SetAdConfigs();
}

const FloatingMapData& FloatingService::Saved() const { return *FindFloatingData(_saved, _current->MapID); }

int FloatingService::IntervalIndex() const { return _current ? Saved().IntervalIndex : 0; }

DateTime FloatingService::NextIntervalReset() const {
    if (!_current || !_current->GiftConfig) return {};
    return Saved().IntervalResetTime + TimeSpan::FromSeconds(_current->GiftConfig->IntervalResetTime);
}

void FloatingService::SetGiftConfigs() {
    _current->CurrentLevelGiftConfig = nullptr;
    _current->GiftConfig = nullptr;
    auto row = _current->GiftsByLevelConfigs.find(_mapLevel.Data->Level);
    if (row == _current->GiftsByLevelConfigs.end()) return;
    _current->GiftConfig = _configs.Get<FloatingGiftsConfig>(row->second->FloatingGiftsId);
    if (!_current->GiftConfig)
        return LogError("Floating gifts system: missed FloatingGifts config for id: " + row->second->FloatingGiftsId);
    _current->CurrentLevelGiftConfig = row->second;
    if (_current->Initialized) return;

    ResetIntervalIfDue();
    CalculateWaveParameters();
    SetWaveInterval();
    _current->Initialized = true;
}

void FloatingService::SetAdConfigs() {
    const int level = _mapLevel.Data->Level;
    const auto all = _configs.Get<FloatingAdParametersConfig>();
    auto found = std::ranges::find_if(all, [&](const auto* ads) {
        return ads->LevelID == _current->MapID && ads->MinLevel <= level && level <= ads->MaxLevel;
    });
    _current->AdParameters = found == all.end() ? nullptr : *found;
    // Ads come only between waves of gifts.
    if (!_current->AdParameters && _current->GiftConfig)
        LogWarning(Format("No ad floating config found for map {0} and level {1}", _current->MapID, level));
}

bool FloatingService::ResetIntervalIfDue() {
    if (_time.Current() < NextIntervalReset()) return false;
    _commands.Execute(ResetFloatingIntervalsCommand{}).Forget();
    return true;
}

void FloatingService::CalculateWaveParameters() {
    const FloatingGiftsConfig& config = *_current->GiftConfig;
    _current->GiftSpawnCountLeft = Random::Shared().Between(config.AmountMin, config.AmountMax);
    const int gaps = std::max(_current->GiftSpawnCountLeft - 1, 1);
    _current->GiftSpawnCooldown =
        Random::Shared().Between(config.AppearTimeMin, config.AppearTimeMax) / static_cast<float>(gaps);
}

void FloatingService::SetWaveInterval() {
    const FloatingGiftsConfig& config = *_current->GiftConfig;
    const int index = CheckedIntervalIndex(Saved().IntervalIndex, config);
    _current->WaveSpawnTimeLeft =
        Random::Shared().Between(config.IntervalTimeMin.at(index), config.IntervalTimeMax.at(index));
}

void FloatingService::TrySpawnGifts(float deltaTime) {
    if (!_current || !_current->GiftConfig) return;
    FloatingRuntimeMapData& map = *_current;
    if (ResetIntervalIfDue()) map.IgnoreWaveIncrease = true;
    map.WaveSpawnTimeLeft -= deltaTime;
    if (map.WaveSpawnTimeLeft > 0) return;
    if (map.GiftSpawnCountLeft < 1) return EndWave();

    map.GiftSpawnTimeLeft -= deltaTime;
    if (map.GiftSpawnTimeLeft > 0) return;
    SpawnGift();
}

bool FloatingService::SpawnGift() {
    if (!_current || !_current->CurrentLevelGiftConfig) return false;
    --_current->GiftSpawnCountLeft;
    _current->GiftSpawnTimeLeft = _current->GiftSpawnCooldown;
    _gifts.SpawnGift(*_current->CurrentLevelGiftConfig);
    return true;
}

bool FloatingService::SpawnAd() {
    if (!_current || !_current->CurrentLevelGiftConfig || !_current->AdParameters) return false;
    _current->AdWaveCount = 0;
    _ads.SpawnAd(*_current->AdParameters, *_current->CurrentLevelGiftConfig);
    return true;
}

void FloatingService::EndWave() {
    FloatingRuntimeMapData& map = *_current;
    CalculateWaveParameters();
    if (!map.IgnoreWaveIncrease) _commands.Execute(CalculateFloatingIntervalCommand{.Config = map.GiftConfig}).Forget();
    SetWaveInterval();
    map.IgnoreWaveIncrease = false;
    ++map.AdWaveCount;
    if (map.AdParameters && map.AdWaveCount >= map.AdParameters->SpawnFrequency) SpawnAd();
}

}  // namespace game
