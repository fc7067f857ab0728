/*
 * Tells the player what bars the way to an area, by handing the area's config to the help.
 */
#include "map/view/areas/static_source_locked_level_area_view.h"

#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/view/areas/area_unlock_help.h"
#include "save/config/world/map_configs.h"

DEFINE_COMPONENT(game::StaticSourceLockedLevelAreaView)

namespace game {

void StaticSourceLockedLevelAreaView::ShowUnlockHelp() {
    // The cast throws if the area has another kind of config.
    _help->ShowWhatBarsTheWay(dynamic_cast<const StaticSourceLockedLevelAreaConfig&>(*Area().Config));
}

}  // namespace game
