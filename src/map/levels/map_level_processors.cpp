/*
 * Decides for each kind of reveal condition whether it holds at the moment of the call, reading
 * live save data or game state. The value to compare with comes from MapLevelService, whose
 * helpers throw if it is missing or malformed. The classes differ in what they answer for an area
 * that lacks their condition.
 */
#include "map/levels/map_level_processors.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "map/areas/area.h"
#include "map/levels/map_level_service.h"
#include "save/sections/items_book_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

bool LevelProcessor::CanReveal(const LevelAreaConfig& config) const {
    // Without a level condition the required level is 0.
    return _mapLevel.Data->Level >= MapLevelService::GetLevelToReveal(config);
}

bool EntityExplorationProcessor::CanReveal(const LevelAreaConfig& config) const {
    const std::string* id = MapLevelService::TryGetRevealValue(config, AreaRevealType::EntityExploration);
    // An area without this condition passes.
    return !id || std::ranges::any_of(_itemsBook.Data->ExploredEntities,
                                      [id](const auto& entry) { return entry.IsExplored && entry.Id == *id; });
}

bool TotemCompleteProcessor::CanReveal(const LevelAreaConfig& config) const {
    const std::string* id = MapLevelService::TryGetRevealValue(config, AreaRevealType::Totem);
    // Finding no entity with this id is what counts as complete; an area without this condition
    // fails.
    return id && !FirstWithId(_gameState, *id);
}

bool StaticSourceLockedMapLevelProcessor::CanReveal(const LevelAreaConfig& config) const {
    std::optional<int> index = MapLevelService::TryGetRevealNumber(config, AreaRevealType::AreaUnlock);
    // An empty index equals no area's Index, so an area without this condition fails.
    return std::ranges::any_of(_gameState.Areas,
                               [index](const auto& area) { return area->Index == index && area->IsUnlocked(); });
}

}  // namespace game
