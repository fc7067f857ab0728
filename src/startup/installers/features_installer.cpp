#include "startup/installers/features_installer.h"

#include "board/tools/board_tools_installer.h"
#include "debug/debug_installer.h"
#include "economy/energy_generators/energy_generators_installer.h"
#include "economy/energy_shop/energy_shop_installer.h"
#include "economy/shops/shops_installer.h"
#include "features/air_ships/air_ships_installer.h"
#include "features/animals/zoo_installer.h"
#include "features/buildings/avatars/avatars_installer.h"
#include "features/buildings/characters/characters_installer.h"
#include "features/buildings/decorating/decorating_installer.h"
#include "features/buildings/houses/houses_installer.h"
#include "features/floating/floating_installer.h"
#include "features/harbor/harbor_installer.h"
#include "features/manufacturing/manufacturing_installer.h"
#include "features/progression/battle_pass/battle_pass_installer.h"
#include "features/progression/items_book/items_book_installer.h"
#include "features/progression/quests/quests_installer.h"
#include "liveops/events/main_events_installer.h"
#include "liveops/events/mini/mini_events_installer.h"
#include "liveops/framework/live_ops_installer.h"
#include "liveops/islands/event_islands_installer.h"
#include "liveops/twisted_park/twisted_park_installer.h"
#include "map/search/search_installer.h"
#include "map/travel/travel_installer.h"
#include "offers/offers_installer.h"
#include "services/analytics/globals/global_analytics_installer.h"
#include "services/rate_us/rate_us_installer.h"
#include "services/settings/player_settings_installer.h"
#include "tutorial/tutorial_installer.h"
#include "ui/flights/flights_installer.h"

namespace game {

void InstallFeatures(engine::Container& container) {
    // First, so that the general cheats are at the top of the debug menu.
    InstallDebug(container);
    InstallTravel(container);
    InstallSearch(container);
    InstallBoardTools(container);
    InstallEnergyGenerators(container);
    InstallEnergyShop(container);
    InstallShops(container);
    InstallQuests(container);
    InstallItemsBook(container);
    InstallBattlePass(container);
    InstallHouses(container);
    InstallCharacters(container);
    InstallDecorating(container);
    InstallAvatars(container);
    InstallManufacturing(container);
    InstallZoo(container);
    InstallHarbor(container);
    InstallAirShips(container);
    InstallFloatingGifts(container);
    InstallLiveOps(container);
    InstallMiniEvents(container);
    InstallMainEvents(container);
    InstallEventIslands(container);
    InstallTwistedPark(container);
    InstallOffers(container);
    InstallTutorial(container);
    InstallFlights(container);
    InstallPlayerSettings(container);
    InstallRateUs(container);
    InstallGlobalAnalytics(container);
}

}  // namespace game
