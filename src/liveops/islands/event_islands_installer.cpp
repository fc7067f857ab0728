#include "liveops/islands/event_islands_installer.h"

#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "liveops/islands/areas/island_demand.h"
#include "liveops/islands/areas/totem_resource_source_processor.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "liveops/islands/expeditions/expeditions_initializer.h"
#include "liveops/islands/expeditions/expeditions_service.h"
#include "liveops/islands/inventory/live_ops_islands_inventory_service.h"
#include "liveops/islands/live_ops_island_activate_handler.h"
#include "liveops/islands/live_ops_island_context.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/book/expeditions_book.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "liveops/islands/ui/island_windows.h"
#include "liveops/islands/ui/totems/random_source_generator_popup_ui.h"
#include "save/config/entity_type.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

namespace {

void InstallExpeditions(Container& container) {
    container.Bind<ExpeditionsService>();
    BindInitService<ExpeditionsInitializer>(container);
    BindHandler<ExpeditionsCommandHandler<AddExpeditionCommand>>(container);
    BindHandler<ExpeditionsCommandHandler<SetIslandWasPlayedCommand>>(container);
    BindHandler<ExpeditionsCommandHandler<SetIslandUseAlternativeMainRewardCommand>>(container);
    BindHandler<ExpeditionsCommandHandler<AddIslandExploredMainChainEntityCommand>>(container);
    BindHandler<ExpeditionsCommandHandler<ShowFlagReachedCommand>>(container);
    BindHandler<ExpeditionsCommandHandler<ShowFinalRewardCollectedCommand>>(container);
    BindHandler<ExpeditionFlagReachedCommandHandler>(container);
    BindHandler<ExpeditionCompletedCommandHandler>(container);
    BindHandler<StartLiveOpsIslandTutorialCommandHandler>(container);
}

}  // namespace

void InstallEventIslands(Container& container) {
    container.Bind<LiveOpsIslandsService>().As<ILiveOpsService, ILiveOpsIslandsService>();
    container.Bind<LiveOpsIslandContext>();
    container.Bind<LiveOpsIslandActivateHandler>();
    container.Bind<IslandDemand>();
    container.Bind<LiveOpsIslandsInventoryService>().As<IConfigRequester>();
    BindSettings<LiveOpsIslandColorMapLevelSettings>(container);
    container.Bind<IslandWindows>().As<IIslandWindows>().Eager();
    container.Bind<ExpeditionsBook>().As<IExpeditionsBook>();
    BindProcessor<TotemResourceSourceProcessor>(container, {EntityType::AreaLockingResourceSource});
    BindPopup<RandomSourceGeneratorPopupUI>(
        container, {EntityType::AreaLockingResourceSource, EntityType::StaticRandomSourceGenerator});
    InstallExpeditions(container);
}

}  // namespace game
