#include "startup/installers/stand_ins_installer.h"

#include "board/merging/i_merge_service.h"
#include "board/sorting/i_entity_sorting_service.h"
#include "controllers/entity/i_universal_merge_confirmation.h"
#include "debug/i_cheat_service.h"
#include "economy/energy/i_energy_generator_service.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/container/container.h"
#include "features/animals/i_aviary_actions.h"
#include "features/animals/i_zoo_service.h"
#include "features/buildings/i_avatars_service.h"
#include "features/buildings/i_character_product_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_decorating_service.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "features/buildings/i_house_actions.h"
#include "features/buildings/i_house_service.h"
#include "features/buildings/i_product_service.h"
#include "features/harbor/i_air_ship_service_adapter.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "features/progression/i_quest_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/i_live_ops_analytics_helper.h"
#include "liveops/framework/i_live_ops_indications.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "liveops/islands/i_island_bridges.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "liveops/islands/i_park_healing_live_ops_service.h"
#include "liveops/islands/i_twisted_area_service_adapter.h"
#include "liveops/islands/i_twisted_park_variant_service.h"
#include "map/bounce_as_marker.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "offers/i_rewards_popup_helper.h"
#include "services/analytics/i_fps_counter.h"
#include "tutorial/i_dialogue_popup.h"
#include "tutorial/i_tutorial_helper.h"
#include "tutorial/i_tutorial_service.h"
#include "ui/entity/i_added_resources_ui_manager.h"
#include "ui/entity/i_purchase_windows.h"
#include "ui/hud/i_hud_counters.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

void InstallStandIns(engine::Container& container) {
    container.Bind<NoCheats>().As<ICheatService>();
    container.Bind<NoMergeUndo>().As<IMergeService>();
    container.Bind<NoSorting>().As<IEntitySortingService>();
    container.Bind<NoLiveOpsAnalytics>().As<ILiveOpsAnalyticsHelper>();
    container.Bind<NoEnergyShop>().As<IEnergyShopService>();
    container.Bind<NoHouses>().As<IHouseService>();
    container.Bind<NoHouseActions>().As<IHouseActions>();
    container.Bind<NoAviaryActions>().As<IAviaryActions>();
    container.Bind<NoEnergyGenerators>().As<IEnergyGeneratorService>();
    container.Bind<NoUniversalMergeConfirmation>().As<IUniversalMergeConfirmation>();
    container.Bind<NoCharacters>().As<ICharacterService>();
    container.Bind<NoHouseCollections>().As<ICollectionService>();
    container.Bind<NoCharacterProducts>().As<ICharacterProductService>();
    container.Bind<NoProducts>().As<IProductService>();
    container.Bind<NoAvatars>().As<IAvatarsService>();
    container.Bind<NoDecorating>().As<IDecoratingService>();
    container.Bind<NoManufacturing>().As<IManufacturingHelperService>();
    container.Bind<NoZoo>().As<IZooService>();
    container.Bind<NoQuests>().As<IQuestService>();
    container.Bind<NoLiveOpsIslands>().As<ILiveOpsIslandsService>();
    container.Bind<NoParkHealing>().As<IParkHealingLiveOpsService>();
    container.Bind<NoRewardFlights>().As<IUIAnimationsManager>();
    container.Bind<NoAddedResourceBubbles>().As<IAddedResourcesUIManager>();
    container.Bind<NoDecoratingSkins>().As<IDecoratingSkinService>();
    container.Bind<NoAirShips>().As<IAirShipServiceAdapter>();
    container.Bind<NoPurchaseWindows>().As<IPurchaseWindows>();
    container.Bind<NoLiveOpsIndications>().As<ILiveOpsIndications>();
    container.Bind<NoObsoleteEntities>().As<IObsoleteEntitiesService>();
    container.Bind<NoIslandBridges>().As<IIslandBridges>();
    container.Bind<NoMainLiveOps>().As<IMainLiveOpsService>();
    container.Bind<NoTwistedAreas>().As<ITwistedAreaServiceAdapter>();
    container.Bind<NoTwistedParkVariant>().As<ITwistedParkVariantService>();
    container.Bind<BounceAsMarker>().As<IBlockedEntitiesMarkerService>();
    container.Bind<NoMapLoadingQueue>().As<IMapLoadingQueueService>();
    container.Bind<NoRewardsPopups>().As<IRewardsPopupHelper>();
    container.Bind<NoFpsCounter>().As<IFpsCounter>();
    container.Bind<NoDialoguePopup>().As<IDialoguePopup>();
    container.Bind<NoTutorialHelper>().As<ITutorialHelper>();
    container.Bind<NoTutorial>().As<ITutorialService>();
}

}  // namespace game
