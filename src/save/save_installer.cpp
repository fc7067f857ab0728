#include "save/save_installer.h"

#include "engine/container/container.h"
#include "save/game_state/game_state_loader.h"
#include "save/game_state/save_meta_loader.h"
#include "save/sections/air_ship_data.h"
#include "save/sections/animals_feed_data.h"
#include "save/sections/avatars_data.h"
#include "save/sections/aviary_track_data.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/character_production_data.h"
#include "save/sections/cheats_data.h"
#include "save/sections/decorating_data.h"
#include "save/sections/entity_offers_data.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/floating_data.h"
#include "save/sections/global_worker_data.h"
#include "save/sections/harbor_data.h"
#include "save/sections/items_book_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/news_data.h"
#include "save/sections/obsolete_data.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "save/sections/offers_data.h"
#include "save/sections/player_data.h"
#include "save/sections/quests_data.h"
#include "save/sections/rate_us_data.h"
#include "save/sections/records_data.h"
#include "save/sections/settings_data.h"
#include "save/sections/shop_data.h"
#include "save/sections/sound_options.h"
#include "save/sections/tutorial_data.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "save/sections/zoo_inventory_data.h"
#include "save/store/bind_section.h"
#include "save/wallet/player_wallet.h"

namespace game {

void InstallSaveSections(engine::Container& container) {
    BindSection<PlayerDataProvider>(container).Eager();
    BindSection<MapLevelDataProvider>(container).Eager();
    BindSection<GameStateLoader>(container).As<IGameStateLoader>().Eager();
    BindSection<SaveMetaLoader>(container).Eager();
    BindSection<PlayerWallet>(container).As<IWallet>();
    BindSection<BonusEnergyDataProvider>(container);
    BindSection<QuestsDataProvider>(container);
    BindSection<CharacterProductionDataProvider>(container);
    BindSection<ItemsBookDataProvider>(container);
    BindSection<GlobalWorkerDataProvider>(container);
    BindSection<AnimalsFeedDataProvider>(container);
    BindSection<AviaryTrackDataProvider>(container);
    BindSection<HarborDataProvider>(container);
    BindSection<ShopDataProvider>(container);
    BindSection<TutorialDataProvider>(container);
    BindSection<SettingsDataProvider>(container);
    BindSection<SoundOptionsProvider>(container);
    BindSection<ZooInventoryDataProvider>(container);
    BindSection<LiveOpsDataProvider>(container);
    BindSection<OffersDataProvider>(container);
    BindSection<EntityOffersDataProvider>(container);
    BindSection<CheatsDataProvider>(container);
    BindSection<AirShipDataProvider>(container);
    BindSection<TwistedParkDataProvider>(container);
    BindSection<TwistedParkDailyRewardsDataProvider>(container);
    BindSection<ObstructedEntitiesDataProvider>(container);
    BindSection<RateUsDataProvider>(container);
    BindSection<DecoratingDataProvider>(container);
    BindSection<RecordDataProvider>(container).As<IRecordDataProvider>();
    BindSection<AvatarsDataProvider>(container);
    BindSection<ExpeditionsDataProvider>(container);
    BindSection<ObsoleteDataProvider>(container);
    BindSection<FloatingDataProvider>(container);
    BindSection<NewsDataProvider>(container);
}

}  // namespace game
