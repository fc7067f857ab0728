#include "features/manufacturing/manufacturing_installer.h"

#include "engine/container/container.h"
#include "features/manufacturing/commands/line_commands.h"
#include "features/manufacturing/commands/progress_commands.h"
#include "features/manufacturing/commands/shelf_commands.h"
#include "features/manufacturing/manufacturing_cheats.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/manufacturing_system.h"
#include "features/manufacturing/ui/house_manufacturing.h"
#include "features/manufacturing/ui/new_products_window.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"

namespace game {

void InstallManufacturing(engine::Container& container) {
    container.Bind<ManufacturingHelperService>().As<IManufacturingHelperService, IConfigRequester>();
    container.Bind<ManufacturingService>().As<IConfigRequester>();
    BindSystem<ManufacturingSystem>(container);

    BindHandler<AddManufacturingSlotCommandHandler>(container);
    BindHandler<ManufacturingAddToQueueCommandHandler>(container);
    BindHandler<ManufacturingStartProducingCommandHandler>(container);
    BindHandler<ManufacturingCompleteProducingCommandHandler>(container);
    BindHandler<ManufacturingSkipProducingTimeCommandHandler>(container);
    BindHandler<ManufacturingCollectCompletedGoodsCommandHandler>(container);
    BindHandler<ManufacturingCollectAllCompletedGoodsCommandHandler>(container);
    BindHandler<ManufacturingSetterHandler<ManufacturingSetLevelCommand>>(container);
    BindHandler<ManufacturingSetterHandler<ManufacturingSetProgressCommand>>(container);
    BindHandler<ManufacturingSetterHandler<ManufacturingSetVisualProgressCommand>>(container);
    BindHandler<ManufacturingSetterHandler<ManufacturingClearVisualDataCommand>>(container);

    container.Bind<HouseManufacturing>().As<IHouseManufacturing>();
    container.Bind<NewProductsWindow>().Eager();
    BindCheats<ManufacturingCheats>(container);
}

}  // namespace game
