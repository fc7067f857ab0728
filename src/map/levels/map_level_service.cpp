/*
 * Finds the configs of the player's map and its areas, and decides whether an area can be revealed
 * by asking one processor per reveal type. LoadConfigs has to run before the lookups and
 * CanRevealArea, since it fills the lists and processors that they use. The processors in turn
 * call back into the static helpers here, which read an area's reveal types and values as two
 * parallel lists. A change of the player's level also triggers an analytics report.
 */
#include "map/levels/map_level_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_processors.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "services/analytics/analytics_service.h"

namespace game {

using namespace engine;

MapLevelService::MapLevelService(IConfigManager& configs, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                                 Container& container, IEventRouter& events, AnalyticsService& analytics)
    : _configs(configs),
      _player(player),
      _mapLevel(mapLevel),
      _container(container),
      _events(events),
      _analytics(analytics) {}

// Defined here, where map_level_processors.h is included, so that the processor classes are
// complete when the processors are destroyed.
MapLevelService::~MapLevelService() = default;

void MapLevelService::LoadConfigs() {
    _mapLevelConfigs = _configs.Get<MapLevelConfig>();
    // The loop below appends, so without this a second load would list each area config twice.
    _areaConfigs.Clear();
    for (const LevelAreaConfig* config : _configs.Get<LevelAreaConfig>()) {
        // A config without a LevelId belongs to no map and is left out.
        if (!config->LevelId.empty()) _areaConfigs[config->LevelId].push_back(config);
    }
    MapLevelProcessorFactory factory(_container);
    _processors[AreaRevealType::Level] = factory.Create<LevelProcessor>();
    _processors[AreaRevealType::EntityExploration] = factory.Create<EntityExplorationProcessor>();
    _processors[AreaRevealType::Totem] = factory.Create<TotemCompleteProcessor>();
    _processors[AreaRevealType::AreaUnlock] = factory.Create<StaticSourceLockedMapLevelProcessor>();
    // Drops the handler of an earlier load; otherwise each opened map would be reported once per
    // load.
    _subscriptions.Dispose();
    _events.Get<PlayerLevelChangedEvent>().Subscribe([this] { ReportOpenedLevels(); }).AddTo(_subscriptions);
}

const MapLevelConfig* MapLevelService::GetLevelConfig() const { return GetLevelConfig(_player.Data->MapLevelId); }

const MapLevelConfig* MapLevelService::GetLevelConfig(std::string_view levelId) const {
    auto found = std::ranges::find(_mapLevelConfigs, levelId, &MapLevelConfig::LevelId);
    return found == _mapLevelConfigs.end() ? nullptr : *found;
}

// For callers that can't go on without a config: throws where GetLevelConfig returns null.
const MapLevelConfig& MapLevelService::CurrentConfig() const {
    if (const MapLevelConfig* config = GetLevelConfig()) return *config;
    throw std::out_of_range(Format("The level '{0}' has no MapLevelConfig", _player.Data->MapLevelId));
}

std::optional<MapLevelType> MapLevelService::TryGetLevelType(std::string_view levelId) const {
    const MapLevelConfig* config = GetLevelConfig(levelId);
    return config ? std::optional(config->LevelType) : std::nullopt;
}

const LevelAreaConfig* MapLevelService::GetLevelAreaConfig(int areaIndex) const {
    const std::string& levelId = _player.Data->MapLevelId;
    const auto* configs = _areaConfigs.Find(levelId);
    // Null has two causes, which the log tells apart: the map has no area configs at all, or none
    // with this index.
    if (!configs) {
        LogError("Missed LevelAreaConfigs for level '" + levelId + "'");
        return nullptr;
    }
    auto found = std::ranges::find(*configs, areaIndex, &LevelAreaConfig::Index);
    if (found != configs->end()) return *found;
    LogError(Format("Missed LevelAreaConfig for level '{0}' and area index {1}", levelId, areaIndex));
    return nullptr;
}

bool MapLevelService::HasRevealType(const LevelAreaConfig& config, AreaRevealType type) {
    // The list itself may be absent, which counts as having no reveal types.
    return config.AreaRevealTypes && std::ranges::count(*config.AreaRevealTypes, type) > 0;
}

// Returns null if the area lacks this type. Otherwise the result points into the config and is
// valid only as long as that is.
const std::string* MapLevelService::TryGetRevealValue(const LevelAreaConfig& config, AreaRevealType type) {
    if (!HasRevealType(config, type)) return nullptr;
    // A type and its value share the same position: with the types Level, Totem and the values
    // "5", "abc", Totem is at 1 and gives "abc". If a type is listed twice, the first one counts.
    // The check above ensures that there is one to find.
    size_t position = std::ranges::find(*config.AreaRevealTypes, type) - config.AreaRevealTypes->begin();
    if (position < config.AreaRevealValues.size()) return &config.AreaRevealValues[position];
    throw std::out_of_range(Format("{0}: the reveal type {1} has no value", config.Id, type));
}

// Keeps two cases apart: an absent type gives an empty result, while a value that can't be parsed
// throws.
std::optional<int> MapLevelService::TryGetRevealNumber(const LevelAreaConfig& config, AreaRevealType type) {
    const std::string* value = TryGetRevealValue(config, type);
    if (!value) return std::nullopt;
    if (std::optional<int> number = ParseNumber<int>(*value)) return number;
    throw std::invalid_argument(Format("{0}: the reveal value \"{1}\" is not a whole number", config.Id, *value));
}

int MapLevelService::GetLevelToReveal(const LevelAreaConfig& config) {
    return TryGetRevealNumber(config, AreaRevealType::Level).value_or(0);
}

// The trigger only selects the areas concerned; it doesn't suffice by itself. An area with Level
// and Totem that is asked about with Level also needs its totem condition to hold.
bool MapLevelService::CanRevealArea(const LevelAreaConfig& config, AreaRevealType trigger) const {
    if (!HasRevealType(config, trigger)) return false;
    // Checks all conditions even if one is false, so that an invalid value is noticed early.
    bool allHold = true;
    for (AreaRevealType type : *config.AreaRevealTypes) {
        // A type without a registered processor is skipped and so doesn't prevent the reveal.
        if (auto found = _processors.find(type); found != _processors.end())
            allHold &= found->second->CanReveal(config);
    }
    return allHold;
}

void MapLevelService::ReportOpenedLevels() const {
    if (GetLevelType() != MapLevelType::Main) return;
    // Takes the level from the main map's own entry, as the required levels below are compared
    // with that one.
    int level = _mapLevel.DataByLevelId().At(Constants::kMainMap)->Level;
    for (const MapLevelConfig* config : _mapLevelConfigs) {
        // Equality limits the report to maps that open at exactly this level: at level 5, a map
        // that requires 3 is passed over.
        if (config->RequiredPlayerLevel == level && !config->IsFake) {
            _analytics.SendMapAction("open", _player.Data->MapLevelId, config->LevelId);
        }
    }
}

}  // namespace game
