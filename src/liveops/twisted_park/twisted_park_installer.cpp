#include "liveops/twisted_park/twisted_park_installer.h"

#include "board/chains/entity_chain_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/rewards/reward_processor.h"
#include "engine/container/container.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/production/processors/bind_processor.h"
#include "features/production/producing_helper.h"
#include "framework/commands/bind_handler.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/i_last_chance_windows.h"
#include "liveops/framework/i_live_ops_service.h"
#include "liveops/framework/live_ops_analytics_helper.h"
#include "liveops/twisted_park/areas/heal_level_area_command.h"
#include "liveops/twisted_park/areas/park_reports.h"
#include "liveops/twisted_park/areas/recalculate_twisted_source_rewards_command.h"
#include "liveops/twisted_park/areas/twisted_area_service.h"
#include "liveops/twisted_park/areas/twisted_area_service_adapter.h"
#include "liveops/twisted_park/areas/twisted_progress_commands.h"
#include "liveops/twisted_park/areas/update_revealed_twisted_area_command.h"
#include "liveops/twisted_park/daily/twisted_daily_reward_commands.h"
#include "liveops/twisted_park/daily/twisted_daily_rewards_service.h"
#include "liveops/twisted_park/daily/twisted_daily_rewards_system.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/healing/park_healing_progress_listener.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/sources/twisted_generator_instant_complete_service.h"
#include "liveops/twisted_park/sources/twisted_park_variant_service.h"
#include "liveops/twisted_park/sources/twisted_source_generator_processor.h"
#include "liveops/twisted_park/sources/twisted_variant_commands.h"
#include "liveops/twisted_park/twisted_cheats.h"
#include "liveops/twisted_park/twisted_park_initializer.h"
#include "liveops/twisted_park/ui/twisted_park_presenter.h"
#include "liveops/twisted_park/views/healing_item_popup_ui.h"
#include "liveops/twisted_park/views/twisted_generator_popup_ui.h"
#include "liveops/twisted_park/views/twisted_park_guide.h"
#include "map/camera/camera_root.h"
#include "map/levels/map_level_service.h"
#include "map/view/map_visual_controller.h"
#include "save/config/i_config_manager.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/systems/bind_system.h"
#include "simulation/time/i_time_service.h"
#include "startup/bind_init_service.h"
#include "tutorial/i_tutorial_controller.h"
#include "ui/entity/popups/bind_popup.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

void InstallAreas(Container& container) {
    container.Bind<TwistedAreaService>().As<ITwistedAreaService, IConfigRequester>();
    container.Bind<ParkReports>();
    container.Bind<TwistedAreaServiceAdapter>().As<ITwistedAreaServiceAdapter>();
    BindHandler<HealLevelAreaCommandHandler>(container);
    BindHandler<RecalculateTwistedSourceRewardsCommandHandler>(container);
    BindHandler<UpdateRevealedTwistedAreaCommandHandler>(container);
    BindHandler<TwistedProgressCommandHandler<UnlockTwistedLevelAreaCommand>>(container);
    BindHandler<TwistedProgressCommandHandler<LockTwistedLevelAreaCommand>>(container);
    BindHandler<TwistedProgressCommandHandler<ClearCurrentHealedAreasCountCommand>>(container);
    BindHandler<TwistedProgressCommandHandler<ShowAreaHealCommand>>(container);
    BindHandler<TwistedProgressCommandHandler<ShowAreaRevealCommand>>(container);
    BindHandler<TwistedProgressCommandHandler<ShowNextAreaToHealCommand>>(container);
}

void InstallDailyRewards(Container& container) {
    container.Bind<TwistedDailyRewardsService>().As<ITwistedDailyRewardsService, IConfigRequester>();
    BindSystem<TwistedDailyRewardsSystem>(container);
    BindHandler<CalculateTwistedDailyRewardCommandHandler>(container);
    BindHandler<CleanTwistedDailyRewardCommandHandler>(container);
    BindHandler<TwistedDailyRewardResetCommandHandler>(container);
    BindHandler<TwistedDailyRewardTakeCommandHandler>(container);
}

void InstallSources(Container& container) {
    container.Bind<TwistedParkVariantService>().As<ITwistedParkVariantService, IConfigRequester>();
    container.Bind<TwistedGeneratorInstantCompleteService>().Eager();
    BindHandler<SetTwistedParkVariantCommandHandler>(container);
    BindHandler<UpdateTwistedGeneratorsVariantsCommandHandler>(container);
    BindProcessor<TwistedSourceGeneratorProcessor>(container, {EntityType::TwistedParkSource});
    BindPopup<TwistedGeneratorPopupUI>(container, {EntityType::TwistedParkSource});
    BindPopup<HealingItemPopupUI>(container, {EntityType::TwistedHealingItem});
}

void InstallEvent(Container& container) {
    container.Bind<ParkHealingLiveOpsService>().As<ILiveOpsService, IParkHealingLiveOpsService>();
    container.Bind<ParkHealingProgressListener>().As<IStartedWithLiveOps>();
    container.Bind<TwistedParkGuide>().As<ITwistedParkGuide>();
    container.Bind<TwistedParkPresenter>().As<ITwistedParkPresenter>();
    BindHandler<ParkHealingCommandHandler<UpdateParkHealingLiveOpsLevelCommand>>(container);
    BindHandler<ParkHealingCommandHandler<SetParkHealingLiveOpsProgressCommand>>(container);
    BindHandler<ParkHealingCommandHandler<ShowHealingLiveOpsProgressBarCommand>>(container);
    BindHandler<ParkHealingCommandHandler<UpdateParkHasUnclaimedRewardsCommand>>(container);
    BindHandler<ParkHealingCommandHandler<UpdateIsParkRewardsShownCommand>>(container);
    BindHandler<
        ParkHealingCommandHandler<CacheParkHealingClaimedRewardCommand, "Could not resolve park healing processor: ">>(
        container);
    BindHandler<UpdateParkTreeAlertActiveCommandHandler>(container);
    BindHandler<CollectLiveOpsRewardsCommandHandler>(container);
}

}  // namespace

void InstallTwistedPark(Container& container) {
    InstallAreas(container);
    InstallDailyRewards(container);
    InstallSources(container);
    InstallEvent(container);
    BindInitService<TwistedParkInitializer>(container);
    BindCheats<TwistedCheats>(container);
}

}  // namespace game
