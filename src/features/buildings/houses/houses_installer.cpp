#include "features/buildings/houses/houses_installer.h"

#include "engine/container/container.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_house_actions.h"
#include "features/buildings/i_house_service.h"

namespace game {

void InstallHouses(engine::Container& container) {
    container.Bind<NoHouses>().As<IHouseService>();
    container.Bind<NoHouseActions>().As<IHouseActions>();
    container.Bind<NoHouseCollections>().As<ICollectionService>();
}

}  // namespace game
