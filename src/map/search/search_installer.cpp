#include "map/search/search_installer.h"

#include "engine/host/bind.h"
#include "map/search/views/blocked_entities_marker_service.h"
#include "map/search/views/entities_find_helper.h"
#include "map/search/views/entity_ping_service.h"
#include "map/search/views/entity_search_settings.h"
#include "startup/bind_init_service.h"

namespace game {

void InstallSearch(engine::Container& container) {
    engine::BindSettings<EntitySearchSettings>(container);
    container.Bind<EntityPingService>().As<IEntityPingService>();
    container.Bind<EntitiesFindHelper>();
    container.Bind<BlockedEntitiesMarkerService>().As<IBlockedEntitiesMarkerService>();
    BindInitService<BlockedEntitiesMarkerInitializer>(container);
}

}  // namespace game
