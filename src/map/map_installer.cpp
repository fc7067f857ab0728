/*
 * Registers the settings and services of the map in the container. The interfaces named after a
 * binding are those by which other code can ask for the service, so that it needn't know the
 * class.
 */
#include "map/map_installer.h"

#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "map/camera/camera_root.h"
#include "map/camera/camera_settings.h"
#include "map/entity_map.h"
#include "map/levels/map_config.h"
#include "map/levels/map_level_service.h"
#include "map/map_controller.h"
#include "map/obstructed_entities_service.h"
#include "map/selection_service.h"
#include "map/view/areas/air_ships_settings.h"
#include "map/view/areas/area_air_ships.h"
#include "map/view/areas/area_bubble_factory.h"
#include "map/view/areas/area_unlock_help.h"
#include "map/view/areas/new_land.h"
#include "map/view/map_visual_controller.h"
#include "migrations/map/map_migration_service.h"

DEFINE_RECORD(game::AirShipsSettings::LevelObjectData)
DEFINE_RECORD(game::AirShipsSettings)

namespace game {

using namespace engine;

void InstallMap(Container& container) {
    BindSettings<AirShipsSettings>(container);
    // MapController keeps a reference to this config and returns pointers into it, so it must live
    // at least as long as the controller.
    container.Bind<MapConfig>([] { return LoadMapConfig(); });
    BindSettings<CameraMapLevelSettings>(container);

    container.Bind<MapController>().As<IMap, ILevelCreator, ILevelConfigHolder, IDisposable>();
    container.Bind<EntityMap>().As<IEntityMap, IMapLimiter>();
    container.Bind<MapLevelService>().As<IConfigRequester, IDisposable>();
    // MapController needs this service in its constructor, and the service needs the IMap that
    // MapController implements. Its Lazy<IMap> breaks the circle; a direct reference would make it
    // impossible to create either first.
    container.Bind<ObstructedEntitiesService>();
    container.Bind<SelectionService>();
    container.Bind<MapMigrationService>();

    BindInScene<CameraRoot>(container);
    BindInScene<MapVisualController>(container).As<ILevelViewCreator>();
    container.Bind<AreaAirShips>();
    container.Bind<AreaBubbleFactory>();
    container.Bind<AreaUnlockHelp>();
    container.Bind<NewLand>().Eager();
}

}  // namespace game
