#include "startup/installers/stand_ins_installer.h"

#include "debug/i_cheat_service.h"
#include "engine/container/container.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "features/harbor/i_air_ship_service_adapter.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "liveops/islands/i_island_bridges.h"
#include "liveops/islands/i_twisted_area_service_adapter.h"
#include "liveops/islands/i_twisted_park_variant_service.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "offers/i_rewards_popup_helper.h"
#include "services/analytics/i_fps_counter.h"
#include "tutorial/i_dialogue_popup.h"
#include "tutorial/i_tutorial_helper.h"
#include "tutorial/i_tutorial_service.h"

namespace game {

void InstallStandIns(engine::Container& container) {
    container.Bind<NoCheats>().As<ICheatService>();
    container.Bind<NoDecoratingSkins>().As<IDecoratingSkinService>();
    container.Bind<NoAirShips>().As<IAirShipServiceAdapter>();
    container.Bind<NoObsoleteEntities>().As<IObsoleteEntitiesService>();
    container.Bind<NoIslandBridges>().As<IIslandBridges>();
    container.Bind<NoMainLiveOps>().As<IMainLiveOpsService>();
    container.Bind<NoTwistedAreas>().As<ITwistedAreaServiceAdapter>();
    container.Bind<NoTwistedParkVariant>().As<ITwistedParkVariantService>();
    container.Bind<NoMapLoadingQueue>().As<IMapLoadingQueueService>();
    container.Bind<NoRewardsPopups>().As<IRewardsPopupHelper>();
    container.Bind<NoFpsCounter>().As<IFpsCounter>();
    container.Bind<NoDialoguePopup>().As<IDialoguePopup>();
    container.Bind<NoTutorialHelper>().As<ITutorialHelper>();
    container.Bind<NoTutorial>().As<ITutorialService>();
}

}  // namespace game
