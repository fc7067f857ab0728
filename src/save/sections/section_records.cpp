/*
 * Gives the definitions for the records that the section headers declare with RECORD, gathered in
 * one source file so that the headers needn't include define.h. The providers then read and write
 * their sections through these descriptions. Offers and obsolete entities are defined in source
 * files of their own, next to their tables of named types. A type must be defined in just one
 * place, so don't repeat those here. Enums such as QuestType need no line, since ENUM_NAMES stands
 * in their headers.
 */
#include "engine/records/define.h"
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
#include "save/sections/map_level_data.h"
#include "save/sections/news_data.h"
#include "save/sections/obstructed_map_objects_data.h"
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

// One group for each section, with the parts before the whole: QuestData comes first, then
// DailyQuestData, which lists such quests, and QuestsData last, which holds all the quest parts.
// For a new section, include its header above and add a line for its main struct and for every
// struct nested in it that has a RECORD of its own. A new field in a known struct needs no change
// here, only a place in that struct's RECORD list. RewardEntry, which the news and the twisted
// park rewards use, belongs to the rewards framework and so isn't listed.
DEFINE_RECORD(game::ConcreteAirShipData)
DEFINE_RECORD(game::AirShipData)

DEFINE_RECORD(game::AnimalsFeedData)

DEFINE_RECORD(game::AvatarsData)

DEFINE_RECORD(game::TrackingData)
DEFINE_RECORD(game::AviaryTrackData)

DEFINE_RECORD(game::EnergyPrizeEntry)
DEFINE_RECORD(game::EnergyLotteryEntry)
DEFINE_RECORD(game::IslandLotteryEnergyData)
DEFINE_RECORD(game::EnergyLotteryData)
DEFINE_RECORD(game::IslandSoftEnergyData)
DEFINE_RECORD(game::EnergySoftData)
DEFINE_RECORD(game::IslandEnergyAdData)
DEFINE_RECORD(game::EnergyAdData)
DEFINE_RECORD(game::IslandFreeEnergyData)
DEFINE_RECORD(game::FreeEnergyData)
DEFINE_RECORD(game::IslandDailyFreeEnergyData)
DEFINE_RECORD(game::DailyFreeEnergyData)
DEFINE_RECORD(game::IslandMaxEnergyBonusData)
DEFINE_RECORD(game::MaxEnergyBonusData)
DEFINE_RECORD(game::BonusEnergyData)

DEFINE_RECORD(game::CharacterProductionData)

DEFINE_RECORD(game::CheatsData)

DEFINE_RECORD(game::DecorationData)
DEFINE_RECORD(game::DecoratingData)

DEFINE_RECORD(game::EntityOffersData)

DEFINE_RECORD(game::ExpeditionData)
DEFINE_RECORD(game::VisualData)
DEFINE_RECORD(game::ExpeditionsData)

DEFINE_RECORD(game::FloatingMapData)
DEFINE_RECORD(game::FloatingData)

DEFINE_RECORD(game::GlobalWorkerData)

DEFINE_RECORD(game::ShipCargoData)
DEFINE_RECORD(game::HarborShipData)
DEFINE_RECORD(game::HarborEventData)
DEFINE_RECORD(game::HarborData)

DEFINE_RECORD(game::ExploredEntityData)
DEFINE_RECORD(game::ItemsBookData)

DEFINE_RECORD(game::MapLevelData)

DEFINE_RECORD(game::ObstructedMapObjectsData)

DEFINE_RECORD(game::NewsItem)
DEFINE_RECORD(game::NewsData)

DEFINE_RECORD(game::PlayerData)

DEFINE_RECORD(game::QuestData)
DEFINE_RECORD(game::DailyQuestData)
DEFINE_RECORD(game::WeeklyQuestData)
DEFINE_RECORD(game::BacktraceData)
DEFINE_RECORD(game::ProgressQuestData)
DEFINE_RECORD(game::BootcampQuestData)
DEFINE_RECORD(game::QuestsData)

DEFINE_RECORD(game::RateUsData)

DEFINE_RECORD(game::RecordData)
DEFINE_RECORD(game::RecordsData)

DEFINE_RECORD(game::SettingsData)

DEFINE_RECORD(game::ResourcesShopItemData)
DEFINE_RECORD(game::ResourcesShopData)
DEFINE_RECORD(game::PurchasesShopItemData)
DEFINE_RECORD(game::PurchasesShopData)
DEFINE_RECORD(game::ShopData)

DEFINE_RECORD(game::SoundOptions)

DEFINE_RECORD(game::TutorialUserDataEntry)
DEFINE_RECORD(game::TutorialUserData)
DEFINE_RECORD(game::TutorialEntryData)
DEFINE_RECORD(game::TutorialData)

DEFINE_RECORD(game::TwistedParkAreaRewards)
DEFINE_RECORD(game::TwistedParkDailyRewardsData)

DEFINE_RECORD(game::TwistedAreasData)
DEFINE_RECORD(game::TwistedVisualData)
DEFINE_RECORD(game::TwistedVariantData)
DEFINE_RECORD(game::TwistedParkData)

DEFINE_RECORD(game::ZooInventoryData)
