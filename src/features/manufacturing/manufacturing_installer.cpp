#include "features/manufacturing/manufacturing_installer.h"

#include "engine/container/container.h"
#include "features/production/i_manufacturing_helper_service.h"

namespace game {

void InstallManufacturing(engine::Container& container) {
    container.Bind<NoManufacturing>().As<IManufacturingHelperService>();
}

}  // namespace game
