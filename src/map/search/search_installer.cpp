#include "map/search/search_installer.h"

#include "engine/container/container.h"
#include "map/bounce_as_marker.h"

namespace game {

void InstallSearch(engine::Container& container) {
    container.Bind<BounceAsMarker>().As<IBlockedEntitiesMarkerService>();
}

}  // namespace game
