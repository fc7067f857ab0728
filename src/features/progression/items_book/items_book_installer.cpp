/*
 * Registers the items book with the container: its text settings, the record of finds, the two
 * event book services, the level initializer and the action that hands out exploration rewards.
 */
#include "features/progression/items_book/items_book_installer.h"

#include "controllers/entity_routes.h"
#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "features/progression/items_book/event_item_book_services.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/item_book_settings.h"
#include "features/progression/items_book/items_book_initializer.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "framework/routes/bind_route.h"
#include "startup/bind_init_service.h"

DEFINE_RECORD(game::ItemBookSettings::BookItemData)
DEFINE_RECORD(game::ItemBookSettings)

namespace game {

using namespace engine;

void InstallItemsBook(Container& container) {
    BindSettings<ItemBookSettings>(container);
    container.Bind<ItemBookService>();
    // Both event services are bound as IConfigRequester, the interface that declares their
    // LoadConfigs. Without that binding their chain maps would stay empty.
    container.Bind<MainLiveOpsItemBookService>().As<IMainLiveOpsItemBookService, IConfigRequester>();
    container.Bind<LiveOpsIslandsItemBookService>().As<IConfigRequester>();
    BindInitService<ItemsBookInitializer>(container);
    container.Bind<ExplorationRewardActions>();
    // Connects the route for collecting a reward to the action bound just above.
    BindRoute(container, entity_routes::kCollectEntityExplorationReward,
              &ExplorationRewardActions::CollectEntityExplorationReward);
}

}  // namespace game
