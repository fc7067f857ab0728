/*
 * Binds what travel needs: the loading screen, the switching of levels, their queue, the
 * confirmation before leaving, and the indications with their service. The order of the lines
 * follows these groups.
 */
#include "map/travel/travel_installer.h"

#include "engine/container/container.h"
#include "map/travel/island_map_indication.h"
#include "map/travel/level_switcher.h"
#include "map/travel/map_indications_initializer.h"
#include "map/travel/map_loading_queue_service.h"
#include "map/travel/ui/level_change_service.h"
#include "map/travel/ui/loading_screen_service.h"
#include "map/travel/zoo_map_indication.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallTravel(Container& container) {
    container.Bind<LoadingScreenService>().As<ILoadingScreen>();
    container.Bind<LevelSwitcher>();
    container.Bind<MapLoadingQueueService>().As<IMapLoadingQueueService>();
    container.Bind<LevelChangeService>();

    container.Bind<MapIndicationSources>();
    // MapIndicationService takes the bindings of IMapIndication as one collection. A new map's
    // indication is added by one more such line, and it needs a MapID of its own, or the service's
    // constructor throws.
    container.Bind<ZooMapIndication>().As<IMapIndication, IDisposable>();
    container.Bind<MainMapIndication>().As<IMapIndication, IDisposable>();
    container.Bind<StableMapIndication>().As<IMapIndication, IDisposable>();
    container.Bind<ArchivesMapIndications>().As<IMapIndication, IDisposable>();
    container.Bind<MapIndicationService>().As<IConfigRequester, IDisposable>();
    BindInitService<MapIndicationsInitializer>(container);
}

}  // namespace game
