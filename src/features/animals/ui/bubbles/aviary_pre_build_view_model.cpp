/*
 * Fills the bubble over a locked aviary from its config, its component and the map cell that it
 * stands on.
 */
#include "features/animals/ui/bubbles/aviary_pre_build_view_model.h"

#include "engine/scene/define_component.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/counters/resource_availability_view_model.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::AviaryPreBuildViewModel)

namespace game {

using namespace engine;

void AviaryPreBuildViewModel::SetEntity(const GameEntity& aviary) {
    const auto& config = aviary.ConfigAs<AviaryConfig>();
    EntityIcon = config.AreaIcon;
    // The level comes from the area under the aviary and not from the aviary's own config. The
    // cell is dereferenced unchecked, so the aviary must stand on a cell of the map that has an
    // area.
    Level = MapLevelService::GetLevelToReveal(*_map->GetCell(aviary.Position()).Area.Config);
    IsEntityCompleted = aviary.Get<AviaryComponent>().IsUnlocked;
    IsLevelCompleted = true;
    // The 0 and the 1 are fixed and are not read from what the player owns.
    _animal->SetResource(IconPathOf(*_configs, config.AnimalID), 0, 1);
}

}  // namespace game
