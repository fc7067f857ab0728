/*
 * Registers the zoo's services, command handlers, routes, popups and start-up steps in the
 * container. InstallZoo is the single entry point: it binds the services shared by the whole zoo
 * and then calls one helper for each area. Nothing here runs game logic; the bindings tell the
 * container what to make and under which interfaces to offer it.
 */
#include "features/animals/zoo_installer.h"

#include "controllers/entity_routes.h"
#include "engine/container/container.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/aviaries/aviary_actions.h"
#include "features/animals/aviaries/aviary_cheats.h"
#include "features/animals/aviaries/aviary_commands.h"
#include "features/animals/aviaries/aviary_processor.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/aviaries/i_aviary_actions.h"
#include "features/animals/exchange/animals_exchange_service.h"
#include "features/animals/exchange/aviary_exchange_animal_command.h"
#include "features/animals/feeding/animal_feed_initializer.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/feeding/feed_commands.h"
#include "features/animals/feeding/i_feed_bubbles.h"
#include "features/animals/i_animal_shortcuts.h"
#include "features/animals/i_zoo_lessons.h"
#include "features/animals/i_zoo_service.h"
#include "features/animals/i_zoo_windows.h"
#include "features/animals/inventory/inventory_commands.h"
#include "features/animals/inventory/inventory_disablers.h"
#include "features/animals/inventory/zoo_inventory_initializer.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "features/animals/ui/board/animal_popup_ui.h"
#include "features/animals/ui/board/animal_view_ui.h"
#include "features/animals/ui/board/aviary_popup_ui.h"
#include "features/animals/ui/board/zoo_building_popup_ui.h"
#include "features/animals/ui/zoo_lessons.h"
#include "features/animals/ui/zoo_windows.h"
#include "features/animals/zoo_building_service.h"
#include "features/animals/zoo_service.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "framework/routes/bind_route.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_requester.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

namespace {

// Everything an aviary needs apart from its UI: the service, the actions, the processor for its
// entity type and the handlers for unlocking, adding parts, upgrading and repairing. A new aviary
// command needs its handler bound here as well.
void InstallAviaries(Container& container) {
    container.Bind<AviaryService>().As<IConfigRequester>().Eager();
    container.Bind<AviaryActions>().As<IAviaryActions>();
    // Each route ties a key to a member function of AviaryActions, so a caller can reach the
    // action by the key without knowing the class.
    BindRoute(container, entity_routes::kFinishUpgradeAviary, &AviaryActions::FinishUpgradeAviary);
    BindRoute(container, entity_routes::kAddEntityToAviary, &AviaryActions::AddEntityToItsAviary);
    BindProcessor<AviaryProcessor>(container, {EntityType::Aviary});
    BindHandler<UnlockAviaryCommandHandler>(container);
    BindHandler<AddAviaryPartCommandHandler>(container);
    BindHandler<FinishAviaryUpgradeCommandHandler>(container);
    BindHandler<AviaryRepairCommandHandler>(container);
    BindCheats<AviaryCheats>(container);
}

// The feeding service, its start-up step and two handlers. Feeding an animal and recording the
// reward are separate commands, so each has a handler of its own.
void InstallFeeding(Container& container) {
    container.Bind<AnimalFeedService>();
    BindInitService<AnimalFeedInitializer>(container);
    BindHandler<FeedAnimalCommandHandler>(container);
    BindHandler<RecordFeedRewardCommandHandler>(container);
}

void InstallZooInventory(Container& container) {
    container.Bind<ZooInventoryService>();
    // Bound under the disabler interface, so users of that interface don't depend on this class.
    container.Bind<AnimalCreateInventoryDisabler>().As<IZooInventoryDisabler>().Eager();
    BindInitService<ZooInventoryInitializer>(container);
    BindHandler<ZooInventoryAddAnimalCommandHandler>(container);
    BindHandler<ZooInventoryRemoveAnimalCommandHandler>(container);
    BindHandler<ZooInventoryAddSlotsCommandHandler>(container);
    BindHandler<AnimalInventoryStatusChangedCommandHandler>(container);
}

// Binds the UI behind interfaces, so the zoo's other code can open windows or show lessons without
// including the UI classes.
void InstallZooUi(Container& container) {
    // One binding serves two interfaces, so windows and shortcuts come from the same class.
    container.Bind<ZooWindows>().As<IZooWindows, IAnimalShortcuts>().Eager();
    container.Bind<ZooLessons>().As<IZooLessons>();
    container.Bind<FeedBubbles>().As<IFeedBubbles>();
    // Popups are chosen by entity type. The types are given as a list, so one popup class could
    // serve several.
    BindPopup<AviaryPopupUI>(container, {EntityType::Aviary});
    BindPopup<AnimalPopupUI>(container, {EntityType::Animal});
    BindPopup<ZooBuildingPopupUI>(container, {EntityType::ZooBuilding});
}

}  // namespace

void InstallZoo(Container& container) {
    // Offered both as the zoo's own interface and as a config requester, because its chain lists
    // are empty until LoadConfigs has run.
    container.Bind<ZooService>().As<IZooService, IConfigRequester>();
    container.Bind<AnimalsInfoService>().As<IConfigRequester>();
    container.Bind<ZooBuildingService>();
    container.Bind<AnimalsExchangeService>().As<IConfigRequester>();
    // Exchanging an animal is bound next to the exchange service rather than with the other aviary
    // handlers.
    BindHandler<AviaryExchangeAnimalCommandHandler>(container);
    InstallAviaries(container);
    InstallFeeding(container);
    InstallZooInventory(container);
    InstallZooUi(container);
}

}  // namespace game
