/*
 * Registers the bubbles of locked and unrevealed areas as components, and copies an event island's
 * lock colours and icon from the settings into bound properties.
 */
#include <algorithm>

#include "engine/scene/define_component.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"
#include "ui/entity/areas/level_area_unrevealed_bubble_view_model.h"

DEFINE_COMPONENT(game::LevelAreaLiveOpsIslandLockViewModel)
DEFINE_COMPONENT(game::LevelAreaLockedBubbleViewModel)
DEFINE_COMPONENT(game::LevelAreaUnrevealedBubbleViewModel)

using namespace engine;

namespace game {

// Needs Construct first, since the settings pointer is null until then.
void LevelAreaLiveOpsIslandLockViewModel::Init(std::string_view levelId) {
    const LiveOpsIslandColorSettings* island = _settings->Find(levelId);
    if (!island) {
        // Thrown before any property is written, so a failed Init leaves the earlier look whole.
        throw std::out_of_range("LiveOpsIslandColorMapLevelSettings has no entry for " + std::string(levelId));
    }
    BackgroundColor = island->AreaLockBackgroundColor;
    IconColor = island->AreaLockIconColor;
    Icon = island->AreaLockIcon;
}

}  // namespace game
