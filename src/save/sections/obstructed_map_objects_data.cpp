/*
 * Swaps the list of obstructed entities when another level is loaded.
 */
#include "save/sections/obstructed_map_objects_data.h"

namespace game {

void ObstructedMapObjectsData::SwitchTo(const std::string& levelId) {
    std::string left = std::exchange(LevelId, levelId);
    // Without a stored level id, the single list passes to the given level.
    if (left.empty() || left == levelId) return;
    if (!ObstructedEntitiesIndices.empty()) OfOtherLevels[left] = ObstructedEntitiesIndices;
    ObstructedEntitiesIndices = OfOtherLevels[levelId];
    OfOtherLevels.Remove(levelId);
}

}  // namespace game
