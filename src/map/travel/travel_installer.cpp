#include "map/travel/travel_installer.h"

#include "engine/container/container.h"
#include "map/levels/i_map_loading_queue_service.h"

namespace game {

void InstallTravel(engine::Container& container) { container.Bind<NoMapLoadingQueue>().As<IMapLoadingQueueService>(); }

}  // namespace game
