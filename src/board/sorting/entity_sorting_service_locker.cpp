/*
 * Tells whether sorting is locked. It is open only if the activation quest is active or finished,
 * neither limiter names positions for the player, and the level isn't the zoo.
 */
#include "board/sorting/entity_sorting_service_locker.h"

#include <algorithm>

#include "board/input/limiters.h"
#include "board/moving/move_limiter.h"
#include "board/sorting/sort_settings.h"
#include "map/levels/map_level_service.h"
#include "save/sections/quests_data.h"

namespace game {

bool EntitySortingServiceLocker::IsLocked() const {
    return !IsQuestGiven() || !_moves.TargetPositions().empty() || !_clicks->AllowedPositions().empty() ||
           _mapLevels.GetLevelType() == MapLevelType::Zoo;
}

bool EntitySortingServiceLocker::IsQuestGiven() const {
    // Without quest data the quest counts as not given, so sorting stays locked.
    if (!_quests.Data) return false;
    const auto& story = _quests.Data->ProgressData;
    const std::string& id = _settings.ActivationQuestId;
    return std::ranges::count(story.FinishedQuestIDs, id) > 0 ||
           std::ranges::any_of(story.ActiveQuests, [&id](const auto& quest) { return quest->ID == id; });
}

}  // namespace game
