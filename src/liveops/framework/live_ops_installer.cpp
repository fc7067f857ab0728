/*
 * Puts the shared machinery of live ops into the container: the status machine, triggers and
 * bindings, obsolete entities, timer events, records and the UI around them. InstallLiveOps is the
 * entry point and calls one helper for each area, then binds the rest itself. The areas depend on
 * each other through constructor arguments: LiveOpsInitializer, bound with the status machine,
 * takes LiveOpsesBindService and TriggersProcessor, which the triggers helper binds. Leaving out
 * one helper therefore breaks classes bound in another.
 */
#include "liveops/framework/live_ops_installer.h"

#include "controllers/entity_routes.h"
#include "engine/host/bind.h"
#include "framework/commands/bind_handler.h"
#include "framework/routes/bind_route.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/bindings/binding_handlers.h"
#include "liveops/framework/bindings/live_opses_bind_service.h"
#include "liveops/framework/live_ops_analytics_helper.h"
#include "liveops/framework/live_ops_cheats.h"
#include "liveops/framework/live_ops_indications.h"
#include "liveops/framework/live_ops_initializer.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "liveops/framework/machine/live_opses_update_system.h"
#include "liveops/framework/machine/status_commands.h"
#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"
#include "liveops/framework/obsolete/obsolete_actions.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "liveops/framework/obsolete/obsolete_entity_commands.h"
#include "liveops/framework/obsolete/obsolete_entity_service_initializer.h"
#include "liveops/framework/obsolete/replace_obsolete_reward_command.h"
#include "liveops/framework/records/record_service.h"
#include "liveops/framework/timers/timer_events_installer.h"
#include "liveops/framework/triggers/activatable_trigger_initializer.h"
#include "liveops/framework/triggers/triggers_builder_service.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "liveops/framework/ui/hud/live_ops_panels.h"
#include "liveops/framework/ui/last_chance/last_chance_windows.h"
#include "liveops/framework/ui/live_ops_window_tracker.h"
#include "save/sections/records_data.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "startup/init_services/features/starting_record_initializer.h"

namespace game {

using namespace engine;

namespace {

void InstallStatusMachine(Container& container) {
    // LoadConfigs belongs to IConfigRequester. A calendar whose LoadConfigs is never called stays
    // empty: Find returns null, Activate ignores each id, and saved records are dropped as having
    // no config.
    container.Bind<LiveOpsCalendar>().As<IConfigRequester>();
    container.Bind<LiveOpsContext>();
    // Collects the ILiveOpsService bindings, of which there are none in this function. A new
    // LiveOpsType needs exactly one of its own, because LiveOpsKinds throws on two and on none.
    container.Bind<LiveOpsKinds>();
    container.Bind<LiveOpsesUIService>();
    // LiveOpsSteps and LiveOpsesService ask for ILiveOpsWindows, not for the tracker, so this
    // interface is what joins them.
    container.Bind<LiveOpsWindowTracker>().As<ILiveOpsWindows>();
    container.Bind<LiveOpsSteps>();
    container.Bind<LiveOpsesService>().As<ILiveOpsesService>();
    // LiveOpsSteps::SetStatus changes a status by executing SetLiveOpsStatusCommand, so the status
    // machine can't move without this handler.
    BindHandler<SetLiveOpsStatusCommandHandler>(container);
    // Serves the command that LiveOpsesService::MarkShouldPlayLastChance executes.
    BindHandler<MarkLiveOpsForLastChanceCommandHandler>(container);
    BindSystem<LiveOpsesUpdateSystem>(container);
    // Takes the LiveOpsesService class itself, not its interface, along with the bind service and
    // the triggers processor.
    BindInitService<LiveOpsInitializer>(container);
}

void InstallTriggersAndBindings(Container& container) {
    container.Bind<TriggersProcessor>();
    container.Bind<TriggersBuilderService>();
    BindInitService<ActivatableTriggerInitializer>(container);
    container.Bind<LiveOpsBindingHandler>();
    container.Bind<OffersBindingHandler>();
    container.Bind<LiveOpsesBindService>();
}

void InstallObsoleteEntities(Container& container) {
    container.Bind<ObsoleteRecords>();
    container.Bind<ObsoleteHandlerServices>();
    container.Bind<ObsoleteEntitiesService>().As<IObsoleteEntitiesService>();
    BindHandler<AddObsoleteEntitiesCommandHandler>(container);
    BindHandler<CalculateEntityObsoleteRewardsCommandHandler>(container);
    BindHandler<ReplaceObsoleteEntityCommandHandler>(container);
    BindHandler<ReplaceObsoleteRewardCommandHandler>(container);
    BindInitService<ObsoleteEntityServiceInitializer>(container);
    container.Bind<ObsoleteActions>();
    // The route calls a method of ObsoleteActions, which is why that class is bound just before
    // it.
    BindRoute(container, entity_routes::kReplaceObsoleteEntity, &ObsoleteActions::ReplaceObsoleteEntity);
}

}  // namespace

void InstallLiveOps(Container& container) {
    InstallStatusMachine(container);
    InstallTriggersAndBindings(container);
    InstallObsoleteEntities(container);
    InstallTimerEvents(container);

    // Two interfaces for one service: IRecordService for those who use the records,
    // IConfigRequester for the loading of configs.
    container.Bind<RecordService>().As<IRecordService, IConfigRequester>();
    BindInitService<StartingRecordInitializer<RecordDataProvider>>(container, "RecordInitializer");
    container.Bind<LiveOpsAnalyticsHelper>();
    container.Bind<LiveOpsIndications>().As<ILiveOpsIndications>();
    container.Bind<LastChanceWindows>().As<ILastChanceWindows>();
    BindInScene<LiveOpsPanels>(container);
    BindCheats<LiveOpsCheats>(container);
}

}  // namespace game
