/*
 * Binds the blocked-cell marker service to its interface, and registers the init service that
 * switches its tap handling on and off.
 */
#include "map/search/search_installer.h"

#include "engine/container/container.h"
#include "map/search/views/blocked_entities_marker_service.h"
#include "startup/bind_init_service.h"

namespace game {

void InstallSearch(engine::Container& container) {
    container.Bind<BlockedEntitiesMarkerService>().As<IBlockedEntitiesMarkerService>();
    BindInitService<BlockedEntitiesMarkerInitializer>(container);
}

}  // namespace game
