#include "features/manufacturing/manufacturing_installer.h"

#include "engine/container/container.h"
#include "features/buildings/houses/ui/no_house_manufacturing.h"
#include "features/production/i_manufacturing_helper_service.h"

namespace game {

void InstallManufacturing(engine::Container& container) {
    container.Bind<NoHouseManufacturing>().As<IHouseManufacturing>();
    container.Bind<NoManufacturing>().As<IManufacturingHelperService>();
}

}  // namespace game
