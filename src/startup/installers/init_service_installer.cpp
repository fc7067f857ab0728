#include "startup/installers/init_service_installer.h"

#include "engine/container/container.h"
#include "save/sections/character_production_data.h"
#include "save/sections/items_book_data.h"
#include "save/sections/records_data.h"
#include "startup/init_services/basics/analytics_initializer.h"
#include "startup/init_services/basics/cheats_initializer.h"
#include "startup/init_services/basics/config_initializer.h"
#include "startup/init_services/basics/hardware_initializer.h"
#include "startup/init_services/basics/localization_initializer.h"
#include "startup/init_services/basics/map_level_initializer.h"
#include "startup/init_services/basics/player_initializer.h"
#include "startup/init_services/basics/save_data_loading_service.h"
#include "startup/init_services/basics/settings_initializer.h"
#include "startup/init_services/economy/energy_initializer.h"
#include "startup/init_services/economy/rewards_initializer.h"
#include "startup/init_services/economy/wallet_initializer.h"
#include "startup/init_services/features/game_sequence_initializer.h"
#include "startup/init_services/features/starting_record_initializer.h"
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

template <class Service>
BindingOf<Service> RunNext(Container& container) {
    return container.Bind<Service>().Eager();
}

}  // namespace

// A line in a comment keeps the place of a feature that is still to come.
void InstallInitServices(Container& container) {
    container.Bind<LevelAreasLoader>();
    container.Bind<LevelEntitiesLoader>();

    RunNext<ConfigInitializer>(container);
    RunNext<LocalizationInitializer>(container);
    RunNext<SaveDataLoadingService>(container).As<IInitializable>();
    RunNext<AnalyticsInitializer>(container);
    RunNext<PlayerInitializer>(container);
    RunNext<MapLevelInitializer>(container);
    RunNext<StartingRecordInitializer<ItemsBookDataProvider>>(container);
    // TwistedParkInitializer
    RunNext<LevelInitializer>(container);
    RunNext<WalletInitializer>(container);
    RunNext<WorkerInitializer>(container);
    RunNext<SuperWorkerInitializer>(container);
    RunNext<StartingRecordInitializer<CharacterProductionDataProvider>>(container);
    RunNext<RewardsInitializer>(container);
    RunNext<EnergyInitializer>(container);
    // QuestInitializer
    // ShopInitializer
    RunNext<CameraInitializer>(container);
    // AnimalFeedInitializer
    // HouseServiceInitializer
    // HarborInitializer
    // ZooInventoryInitializer
    // TutorialInitializer
    // RemovingModeInitializer
    RunNext<SettingsInitializer>(container);
    RunNext<CheatsInitializer>(container);
    RunNext<HardwareInitializer>(container);
    // BindingInitializer has nothing to do: bound classes are registered before main.
    // ExpeditionsInitializer
    // ActivatableTriggerInitializer
    // AvatarsInitializer
    // ObsoleteEntityServiceInitializer
    RunNext<StartingRecordInitializer<RecordDataProvider>>(container);
    // LiveOpsInitializer
    // EnergyGeneratorInitializer
    // OffersInitializer
    // EntityOffersInitializer
    // MapIndicationsInitializer
    // AirShipInitializer
    // FloatingInitializer
    // RateUsServiceInitializer
    RunNext<GameSequenceInitializer>(container);
    RunNext<TemporaryEntitiesInitializer>(container);
    // BlockedEntitiesMarkerInitializer
    // DecoratingInitializer
    RunNext<UIInitializer>(container);
}

}  // namespace game
