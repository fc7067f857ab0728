/*
 * Registers in the container what houses need: services behind their interfaces, a startup step,
 * command handlers, a processor, routes and popups. Code elsewhere can then ask for an interface
 * such as IHouseActions and needn't know the class behind it.
 */
#include "features/buildings/houses/houses_installer.h"

#include "controllers/entity_routes.h"
#include "engine/container/container.h"
#include "features/buildings/houses/collection_service.h"
#include "features/buildings/houses/commands/build_house_part_command.h"
#include "features/buildings/houses/commands/finish_building_build_command.h"
#include "features/buildings/houses/commands/upgrade_house_command.h"
#include "features/buildings/houses/house_actions.h"
#include "features/buildings/houses/house_processor.h"
#include "features/buildings/houses/house_service.h"
#include "features/buildings/houses/house_service_initializer.h"
#include "features/buildings/houses/i_house_windows.h"
#include "features/buildings/houses/ui/house_popup_ui.h"
#include "features/buildings/houses/ui/house_windows.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_house_actions.h"
#include "features/buildings/i_house_service.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "framework/routes/bind_route.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_requester.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"
#include "ui/entity/popups/stub_popup_ui.h"

namespace game {

using namespace engine;

void InstallHouses(Container& container) {
    // HouseService is bound under IConfigRequester as well, so that it can be reached as one of
    // those that load configs. HouseServiceInitializer takes the class itself, since Initialize
    // isn't part of an interface.
    container.Bind<HouseService>().As<IHouseService, IConfigRequester>();
    container.Bind<CollectionService>().As<ICollectionService>();
    BindInitService<HouseServiceInitializer>(container);

    BindHandler<BuildHousePartCommandHandler>(container);
    BindHandler<UpgradeHouseCommandHandler>(container);
    BindHandler<FinishBuildingBuildCommandHandler>(container);
    BindProcessor<HouseProcessor>(container, {EntityType::House});

    container.Bind<HouseActions>().As<IHouseActions>();
    // A route pairs a key with a member function of HouseActions, so a change in that function's
    // parameters also concerns the callers of the route.
    BindRoute(container, entity_routes::kAddPartToHouse, &HouseActions::AddPartToHouse);
    BindRoute(container, entity_routes::kCollectBuiltHouseRewards, &HouseActions::CollectBuiltHouseRewards);
    BindRoute(container, entity_routes::kUpgradeHouse, &HouseActions::UpgradeHouse);

    // Eager, because the HouseWindows constructor subscribes to the house and merge events. If it
    // were made only on the first request, it would miss the events before that.
    container.Bind<HouseWindows>().As<IHouseWindows>().Eager();
    BindPopup<HousePopupUI>(container, {EntityType::House});
    BindPopup<StubPopupUI>(container, {EntityType::Stub});
}

}  // namespace game
