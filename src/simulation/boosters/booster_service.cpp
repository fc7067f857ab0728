/*
 * Uses boosters and tells the rest of the game about it. Each use sends a command that applies the
 * effect, then triggers BoosterUsedEvent and reports to analytics. UseInstantBooster starts from
 * an id: it finds the config, creates the booster and, if it needs a target, picks one before it
 * joins the same path. Granted boosters are just reported, through OnGetBooster.
 */
#include "simulation/boosters/booster_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/analytics_service.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/boosters/booster_animation_helper.h"
#include "simulation/boosters/booster_commands.h"
#include "simulation/boosters/booster_factory.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

// Logs nothing when there is none, because it is called for every granted reward.
const BoosterConfig* BoosterService::FindConfig(std::string_view id) const {
    // Find gives a pointer to the stored pointer, or null for an unknown id. The cast also gives
    // null when the id belongs to another kind of config, such as that of an ordinary reward.
    const EntityWithId* const* record = _configs.GetAll().Find(id);
    return record ? dynamic_cast<const BoosterConfig*>(*record) : nullptr;
}

// For callers that can't go on without a config: where FindConfig returns null, this throws
// std::invalid_argument.
const BoosterConfig& BoosterService::RequireConfig(std::string_view id) const {
    if (const BoosterConfig* config = FindConfig(id)) return *config;
    throw std::invalid_argument(Format("The config has no booster \"{0}\".", id));
}

// An id that isn't a booster gives false and no exception, so any reward's id can be asked about.
bool BoosterService::IsInstantBooster(std::string_view id) const {
    return BoosterAnimationHelper::IsInstantBooster(FindConfig(id));
}

void BoosterService::OnGetBooster(std::string_view boosterId, const CurrencyEventData& analytics) {
    Report(RequireConfig(boosterId), "get", analytics.Action, analytics.ItemId);
}

void BoosterService::UseGeneralBooster(std::shared_ptr<Booster> booster) {
    // The command gets its own share of the booster, which therefore stays valid for the
    // announcement on the next line.
    _commands.Execute(UseGeneralBoosterCommand{booster}).Forget();
    AnnounceUse(*booster, {});
}

void BoosterService::UseTargetBooster(std::shared_ptr<TargetBooster> booster, EntityPtr target) {
    _commands.Execute(UseEntityBoosterCommand{booster, target}).Forget();
    // The target must not be null. Its id goes into the report, where a general booster leaves an
    // empty text.
    AnnounceUse(*booster, target->Id());
}

void BoosterService::UseInstantBooster(std::string_view boosterId) {
    const BoosterConfig& config = RequireConfig(boosterId);
    std::shared_ptr<Booster> booster = _factory.Create(config.Class, config);
    auto aimed = std::dynamic_pointer_cast<TargetBooster>(booster);
    // A booster without a target leaves here, so the map and target tests below don't apply to it.
    if (!aimed) return UseGeneralBooster(booster);

    MapLevelType mapKind = _mapLevels.GetLevelType();
    // Stops before anything is used or announced if the config doesn't list the present kind of
    // map.
    if (std::ranges::count(config.Levels, mapKind) == 0)
        return LogError(Format("Can't use {0} on {1} map", boosterId, mapKind));
    Entities candidates = aimed->FindTargets();
    // SelectEntity needs at least one candidate, so an empty list ends the use here.
    if (candidates.empty()) return LogError("No available targets!");

    EntityPtr target = aimed->SelectEntity(candidates);
    // The three steps depend on their order. The look is held before the command changes the
    // source, or the player would see the result before the camera arrives; the effect is
    // scheduled last and plays on the held look.
    BoosterAnimationHelper::HoldLookOf(*target);
    UseTargetBooster(aimed, target);
    _animations->PlayInstantTargetBoosterEffect(config.Class, target);
}

void BoosterService::AnnounceUse(Booster& booster, std::string_view targetId) {
    _events.Trigger<BoosterUsedEvent>(booster);
    // The level's id serves as the category here, while a granted booster is reported with the
    // action that gave it.
    Report(*booster.Config, "use", _mapLevel.Data->LevelId, targetId);
}

// Takes "get" or "use" as the action. The arguments are passed on in another order, with the
// action after the category and the item, so take care when changing either call: all of them are
// text and a swap would still compile.
void BoosterService::Report(const BoosterConfig& config, std::string_view action, std::string_view category,
                            std::string_view itemId) {
    bool isInstant = BoosterAnimationHelper::IsInstantBooster(&config);
    _analytics.SendBoosterEvent(config.Id, category, itemId, action, isInstant ? "instant" : "entity");
}

}  // namespace game
