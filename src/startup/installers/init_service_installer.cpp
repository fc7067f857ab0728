#include "startup/installers/init_service_installer.h"

#include "engine/container/container.h"
#include "startup/bind_init_service.h"
#include "startup/init_services/basics/analytics_initializer.h"
#include "startup/init_services/basics/binding_initializer.h"
#include "startup/init_services/basics/cheats_initializer.h"
#include "startup/init_services/basics/config_initializer.h"
#include "startup/init_services/basics/hardware_initializer.h"
#include "startup/init_services/basics/localization_initializer.h"
#include "startup/init_services/basics/map_level_initializer.h"
#include "startup/init_services/basics/player_initializer.h"
#include "startup/init_services/basics/save_before_leap.h"
#include "startup/init_services/basics/save_data_loading_service.h"
#include "startup/init_services/basics/settings_initializer.h"
#include "startup/init_services/economy/energy_initializer.h"
#include "startup/init_services/economy/rewards_initializer.h"
#include "startup/init_services/economy/wallet_initializer.h"
#include "startup/init_services/features/game_sequence_initializer.h"
#include "startup/init_services/features/ui_initializer.h"
#include "startup/init_services/level/camera_initializer.h"
#include "startup/init_services/level/level_areas_loader.h"
#include "startup/init_services/level/level_entities_loader.h"
#include "startup/init_services/level/level_initializer.h"
#include "startup/init_services/level/super_worker_initializer.h"
#include "startup/init_services/level/temporary_entities_initializer.h"
#include "startup/init_services/level/worker_initializer.h"

using namespace engine;

namespace game {
namespace {

// Every init service of the game, in the order in which they run. Each feature binds its own with BindInitService.
constexpr std::string_view kInitServices[] = {
    "ConfigInitializer",
    "LocalizationInitializer",
    "SaveDataLoadingService",
    "AnalyticsInitializer",
    "PlayerInitializer",
    "MapLevelInitializer",
    "ItemsBookInitializer",
    "TwistedParkInitializer",
    "LevelInitializer",
    "WalletInitializer",
    "WorkerInitializer",
    "SuperWorkerInitializer",
    "CharacterInitializer",
    "RewardsInitializer",
    "EnergyInitializer",
    "QuestInitializer",
    "ShopInitializer",
    "CameraInitializer",
    "AnimalFeedInitializer",
    "HouseServiceInitializer",
    "HarborInitializer",
    "ZooInventoryInitializer",
    "TutorialInitializer",
    "RemovingModeInitializer",
    "SettingsInitializer",
    "CheatsInitializer",
    "HardwareInitializer",
    "BindingInitializer",
    "ExpeditionsInitializer",
    "ActivatableTriggerInitializer",
    "AvatarsInitializer",
    "ObsoleteEntityServiceInitializer",
    "RecordInitializer",
    "LiveOpsInitializer",
    "EnergyGeneratorInitializer",
    "OffersInitializer",
    "EntityOffersInitializer",
    "MapIndicationsInitializer",
    "AirShipInitializer",
    "FloatingInitializer",
    "RateUsServiceInitializer",
    "GameSequenceInitializer",
    "TemporaryEntitiesInitializer",
    "BlockedEntitiesMarkerInitializer",
    "DecoratingInitializer",
    "UIInitializer",
};

}  // namespace

void InstallInitServices(Container& container) {
    container.Bind<LevelAreasLoader>();
    container.Bind<LevelEntitiesLoader>();
    container.Bind<SaveBeforeLeap>().As<ISaveFileOperationValidator>();

    BindInitService<ConfigInitializer>(container);
    BindInitService<LocalizationInitializer>(container);
    BindInitService<SaveDataLoadingService, IInitializable>(container);
    BindInitService<AnalyticsInitializer>(container);
    BindInitService<PlayerInitializer>(container);
    BindInitService<MapLevelInitializer>(container);
    BindInitService<LevelInitializer>(container);
    BindInitService<WalletInitializer>(container);
    BindInitService<WorkerInitializer>(container);
    BindInitService<SuperWorkerInitializer>(container);
    BindInitService<RewardsInitializer>(container);
    BindInitService<EnergyInitializer>(container);
    BindInitService<CameraInitializer>(container);
    BindInitService<SettingsInitializer>(container);
    BindInitService<CheatsInitializer>(container);
    BindInitService<HardwareInitializer>(container);
    BindInitService<BindingInitializer>(container);
    BindInitService<GameSequenceInitializer>(container);
    BindInitService<TemporaryEntitiesInitializer>(container);
    BindInitService<UIInitializer>(container);

    BindInListedOrder(container, kInitServiceKind, kInitServices);
}

}  // namespace game
