/*
 * Takes the areas of the park through unlocking, healing and growing over. The next area is the
 * first config whose index is absent from a saved list, and each step is a chain of awaited
 * commands that change the map and that list. Healing the last area also renews the rewards of the
 * sources, while growing over takes unhealed areas off the unlocked list, so that they come up for
 * unlocking again. LoadConfigs has to run first: without configs there is no next area.
 */
#include "liveops/twisted_park/areas/twisted_area_service.h"

#include <algorithm>

#include "board/areas/clear_level_area_entities_command.h"
#include "board/areas/lock_level_area_command.h"
#include "board/areas/reveal_level_area_command.h"
#include "board/areas/spawn_level_area_entities_command.h"
#include "board/areas/unlock_level_area_command.h"
#include "features/production/commands/force_stop_temporary_generators_command.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/twisted_park/areas/heal_level_area_command.h"
#include "liveops/twisted_park/areas/recalculate_twisted_source_rewards_command.h"
#include "liveops/twisted_park/areas/twisted_progress_commands.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "map/areas/area.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {
constexpr float kAppearDelay = 1.2f;
}

void TwistedAreaService::LoadConfigs() { _areaConfigs = _configs.Get<TwistedLevelAreaConfig>(); }

// ---- what is next

std::vector<std::shared_ptr<Area>> TwistedAreaService::Areas() const {
    // Filters a copy, so the state's own list keeps the areas of other unlock types.
    std::vector<std::shared_ptr<Area>> areas = _state.Areas;
    std::erase_if(areas, [](const auto& area) { return area->Config->AreaUnlockType != AreaUnlockType::Twisted; });
    return areas;
}

// The order of the configs decides. With configs 1, 2, 3 and indices 1 and 3 the result is area 2.
// If the map has no area with that index the result is null; later configs aren't tried.
std::shared_ptr<Area> TwistedAreaService::FirstNotIn(const std::vector<int>& indices) const {
    auto isNext = [&indices](const auto* config) { return std::ranges::count(indices, config->Index) == 0; };
    auto next = std::ranges::find_if(_areaConfigs, isNext);
    if (next == _areaConfigs.end()) return nullptr;
    auto area = std::ranges::find(_state.Areas, (*next)->Index, &Area::Index);
    return area == _state.Areas.end() ? nullptr : *area;
}

std::shared_ptr<Area> TwistedAreaService::GetNextAreaToUnlock() const {
    return FirstNotIn(_park.Data->AreasData.UnlockedAreasIndices);
}

std::shared_ptr<Area> TwistedAreaService::GetNextUnhealedArea() const {
    return FirstNotIn(_park.Data->AreasData.HealedAreasIndices);
}

// Gives null when the next unhealed area is still locked or hidden; it doesn't look for another
// one behind it.
std::shared_ptr<Area> TwistedAreaService::TryGetNextAreaToHeal() const {
    std::shared_ptr<Area> area = GetNextUnhealedArea();
    return area && area->IsRevealed() && area->IsUnlocked() ? area : nullptr;
}

// ---- clearing

TwistedAreaService::UnlockResult TwistedAreaService::TryUnlockNextArea() {
    std::shared_ptr<Area> area = GetNextAreaToUnlock();
    // The area in this result can be null, so callers must check IsUnlocked before they use it.
    if (!area || !area->IsRevealed() || !area->UnlockScheme->CanUnlock()) return {area, false};
    UnlockArea(area).Forget();
    // UnlockArea may still be under way; this reports the state at the moment the call above
    // returns.
    return {area, area->IsUnlocked()};
}

// Takes the pointer by value, so the coroutine owns a share of the area across its awaits.
Task<> TwistedAreaService::UnlockArea(std::shared_ptr<Area> area) {
    SpawnLevelAreaEntitiesCommand spawn{.Area = area,
                                        .SpawnMethod = AppearSpawnMethod{kAppearDelay},
                                        .Type = SpawnType::ExceptStationary,
                                        .EntityPreset = _variants.EntityPreset()};
    co_await _commands.Execute(std::move(spawn));
    RevealLevelAreaCommand reveal{area};
    co_await _commands.Execute(std::move(reveal));
    UnlockLevelAreaCommand unlock{.AreaIndex = area->Index, .IsFree = false};
    co_await _commands.Execute(std::move(unlock));
    // Until this index is saved, GetNextAreaToUnlock keeps returning the same area.
    UnlockTwistedLevelAreaCommand remember{area->Index};
    co_await _commands.Execute(std::move(remember));
}

// ---- healing

void TwistedAreaService::HealNextArea() {
    if (std::shared_ptr<Area> area = TryGetNextAreaToHeal()) HealArea(area->Index).Forget();
}

Task<> TwistedAreaService::HealArea(int index) {
    UpdateParkTreeAlertActiveCommand alert{true};
    co_await _commands.Execute(std::move(alert));
    HealLevelAreaCommand heal{index};
    co_await _commands.Execute(std::move(heal));
    // Sources change only when no unhealed area is found. The heal handler has refreshed the
    // healed flag by now, which the recalculation reads to pick its level list.
    if (GetNextUnhealedArea()) co_return;

    // A copy, so the loop doesn't depend on the state's own list while commands run.
    const Entities entities = _state.Entities;
    for (const EntityPtr& entity : entities) {
        if (entity->Type != EntityType::TwistedParkSource) continue;
        _commands.Execute(RecalculateTwistedSourceRewardsCommand{entity}).Forget();
    }
}

// ---- growing over

Task<std::vector<std::string>> TwistedAreaService::LockUnhealedAreas() {
    std::vector<std::string> locked;
    const std::vector<std::shared_ptr<Area>> areas = Areas();
    for (const std::shared_ptr<Area>& area : areas) {
        const std::vector<int>& healed = _park.Data->AreasData.HealedAreasIndices;
        // With areas 1, 2 and 3 unlocked and only 1 healed, 2 and 3 are locked and their config
        // ids returned.
        if (!area->IsUnlocked() || std::ranges::count(healed, area->Index) > 0) continue;
        co_await LockArea(area->Index);
        locked.push_back(area->Config->Id);
    }
    co_return locked;
}

// The saved index goes first, so the area counts as one still to unlock even before the map has
// changed.
Task<> TwistedAreaService::LockArea(int index) {
    LockTwistedLevelAreaCommand forget{index};
    co_await _commands.Execute(std::move(forget));
    LockLevelAreaCommand lock{index};
    co_await _commands.Execute(std::move(lock));
    ClearLevelAreaEntitiesCommand clear{index};
    co_await _commands.Execute(std::move(clear));
    ForceStopTemporaryGeneratorsCommand stop{index};
    co_await _commands.Execute(std::move(stop));
}

}  // namespace game
