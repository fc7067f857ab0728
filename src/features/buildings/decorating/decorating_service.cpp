/*
 * Keeps the decoration groups built from the configs, joins each look to its record in the save,
 * and turns requests to unlock or choose a look into commands. LoadConfigs has to run first,
 * because it rebuilds the groups with looks that have no records. AttachSave then gives the looks
 * the same shared records that the save holds, so a change to a record is seen through both. Init
 * and the level event both lead to OpenFeatureAt, which opens the feature once the level is high
 * enough.
 */
#include "features/buildings/decorating/decorating_service.h"

#include <algorithm>
#include <memory>

#include "engine/collections/ordered_map.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "features/buildings/decorating/decorating_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/config/world/player_configs.h"
#include "save/sections/decorating_data.h"
#include "save/sections/map_level_data.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/analytics_service.h"

namespace game {

using namespace engine;

namespace {

// A look without a group counts as a group of its own: Id "a" with an empty GroupId gives "a". The
// result refers to a string inside the config, so it must not outlive it.
const std::string& GroupIdOf(const Decoration& decoration) {
    return decoration.Config->GroupId.empty() ? decoration.Config->Id : decoration.Config->GroupId;
}

}  // namespace

DecoratingService::DecoratingService(IConfigManager& configs, DecoratingDataProvider& section,
                                     MapLevelService& mapLevels, MapLevelDataProvider& progress,
                                     Lazy<ICommandsProcessor> commands, IEventRouter& events,
                                     AnalyticsService& analytics)
    : _configs(configs),
      _section(section),
      _mapLevels(mapLevels),
      _progress(progress),
      _commands(commands),
      _analytics(analytics) {
    // Levels reached on another type of map don't count here. Init covers the level that the Main
    // map already has.
    auto follow = [this](int level) {
        if (_mapLevels.GetLevelType() == MapLevelType::Main) OpenFeatureAt(level);
    };
    events.Get<PlayerLevelChangedEvent>().Subscribe(follow).AddTo(_subscriptions);
}

// Groups keep the order in which their first look appears in the configs, and take their tag from
// that look. A second call drops the links to the save, so AttachSave is needed again afterwards.
void DecoratingService::LoadConfigs() {
    _groups.clear();
    for (const DecorationConfig* config : _configs.Get<DecorationConfig>()) {
        auto group = std::ranges::find(_groups, config->GroupId, &DecorationGroup::Id);
        // The iterator that insert returns points at the new group even if the vector has moved
        // its elements, so the next line can use it in both cases.
        if (group == _groups.end()) group = _groups.insert(group, {config->GroupId, config->Tag});
        group->Decorations.push_back({config});
    }
    const auto* openLevel = _configs.Get<MetaConfig>("DecorationOpenLevel");
    // Without the config the limit is 0, so level 0 is already enough.
    _openLevel = openLevel ? openLevel->GetInt() : 0;
}

// This can be repeated at any time: each look gets its link anew, and one without a record goes
// back to null.
void DecoratingService::AttachSave() {
    OrderedMap<std::string, std::shared_ptr<DecorationData>> records;
    for (const auto& record : _section.Data.GetOrCreate().Decorations) {
        // Empty entries are skipped. TryAdd fails on an id that is already in the map, which is
        // how a duplicate is found.
        if (record && !records.TryAdd(record->Id, record))
            throw DataError("Decorating", "the save has the decoration " + record->Id + " twice");
    }
    for (DecorationGroup& group : _groups) {
        for (Decoration& decoration : group.Decorations) {
            const auto* record = records.Find(decoration.Config->Id);
            decoration.Data = record ? *record : nullptr;
        }
    }
}

// Nothing happens when there is no Main map or no saved progress for it. The feature can then
// still open through the level event.
void DecoratingService::Init() {
    const auto& maps = _mapLevels.MapLevelConfigs();
    auto home = std::ranges::find(maps, MapLevelType::Main, &MapLevelConfig::LevelType);
    if (home == maps.end()) return;
    if (const MapLevelData* progress = _progress.GetLevelData((*home)->LevelId)) OpenFeatureAt(progress->Level);
}

bool DecoratingService::IsOpen() const { return _section.Data && _section.Data->IsOpen; }

void DecoratingService::OpenFeatureAt(int level) {
    // The limit itself counts: with an open level of 5, level 5 opens the feature and level 4
    // doesn't. The IsOpen check keeps later levels from sending the command again.
    if (!IsOpen() && level >= _openLevel) _commands->Execute(OpenDecorationFeatureCommand()).Forget();
}

bool DecoratingService::IsFeatureEnable() const { return IsOpen() && _mapLevels.GetLevelType() == MapLevelType::Main; }

bool DecoratingService::IsDecoration(std::string_view id) const {
    auto isIt = [id](const Decoration& decoration) { return decoration.Config->Id == id; };
    return std::ranges::any_of(
        _groups, [&](const DecorationGroup& group) { return std::ranges::any_of(group.Decorations, isIt); });
}

void DecoratingService::OpenDecoration(std::string_view id) {
    Decoration decoration = GetDecorationWithData(id);
    // An unknown id ends here, before IsDefault and GroupIdOf, which read Config without a check.
    if (!decoration.Config) return;
    if (decoration.IsOpen()) return LogError("Decoration opened already!");
    _commands->Execute(OpenDecorationCommand{GroupIdOf(decoration), decoration}).Forget();
    if (!decoration.IsDefault()) _analytics.SendDecorationAction("unlock", decoration.Config->Tag, id);
    OfferDefaultBeside(decoration);
}

void DecoratingService::ActivateDecoration(std::string_view id) {
    Decoration decoration = GetDecorationWithData(id);
    if (!decoration.Config) return;
    if (decoration.IsActive()) return LogError("Decoration activated already!");
    // A new default look is chosen by the window, not by the player.
    bool isPlayersChoice = !(decoration.IsDefault() && decoration.IsNew());
    // Whether it is the player's choice is decided before this command, because the look shares
    // its record with the save, and IsNew could give another answer afterwards.
    _commands->Execute(ActivateDecorationCommand{GroupIdOf(decoration), decoration}).Forget();
    if (isPlayersChoice) _analytics.SendDecorationAction("equip", decoration.Config->Tag, decoration.Config->Id);
    OfferDefaultBeside(decoration);
}

// Makes the default look available, too, so that the player can return to it.
void DecoratingService::OfferDefaultBeside(const Decoration& decoration) {
    // Without a group id there is no common default to return to. Otherwise the look came from
    // _groups, so its group is found there.
    if (decoration.IsDefault() || decoration.Config->GroupId.empty()) return;
    const Decoration* fallback = FindGroup(decoration.Config->GroupId)->FirstDefault();
    if (!fallback || fallback->IsOpen()) return;
    // The command is sent directly and not through OpenDecoration, so unlocking the default sends
    // no analytics and doesn't lead back here.
    _commands->Execute(OpenDecorationCommand{GroupIdOf(decoration), GetDecorationWithData(fallback->Config->Id)})
        .Forget();
}

// Returns a copy of the look, but its Data is the shared record. AttachSave also creates the save
// section if needed, so Data can be used below.
Decoration DecoratingService::GetDecorationWithData(std::string_view id) {
    // If an event has ended while the player was away, it gives its rewards before this feature's init service has run.
    AttachSave();
    for (DecorationGroup& group : _groups) {
        for (Decoration& decoration : group.Decorations) {
            if (decoration.Config->Id != id) continue;
            if (!decoration.Data) {
                decoration.Data = std::make_shared<DecorationData>(DecorationData{.Id = std::string(id)});
                // The new record goes into the save at once. Otherwise the next AttachSave
                // wouldn't find it and would set the look's Data to null again.
                _section.Data->Decorations.push_back(decoration.Data);
            }
            return decoration;
        }
    }
    return {};
}

Decoration DecoratingService::GetActiveOrDefaultDecoration(std::string_view groupId) const {
    if (const DecorationGroup* group = FindGroup(groupId)) return GetActiveOrDefaultDecoration(*group);
    LogError(Format("There aren't configs for decoration group with id {0}", groupId));
    return {};
}

// An active look that isn't the default wins, even if the default is active too. Next comes the
// first default, active or not, and then the first look of the group. An empty group gives a
// Decoration whose Config is null.
Decoration DecoratingService::GetActiveOrDefaultDecoration(const DecorationGroup& group) {
    for (const Decoration& decoration : group.Decorations) {
        if (decoration.IsActive() && !decoration.IsDefault()) return decoration;
    }
    if (const Decoration* fallback = group.FirstDefault()) return *fallback;
    LogError(Format("Can't chose any config for group {0} - try get any", group.Id));
    return group.Decorations.empty() ? Decoration() : group.Decorations.front();
}

}  // namespace game
