#include "simulation/settings/system_settings_installer.h"

#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "simulation/settings/air_ships_settings.h"
#include "simulation/settings/floating_gifts_settings.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/settings/item_book_settings.h"
#include "simulation/settings/offer_system_settings.h"
#include "simulation/settings/reward_object_system_settings.h"
#include "simulation/settings/sort_settings.h"
#include "simulation/settings/super_worker_settings.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_RECORD(game::AirShipsSettings::LevelObjectData)
DEFINE_RECORD(game::AirShipsSettings)
DEFINE_RECORD(game::FloatingGiftsSettings)
DEFINE_RECORD(game::GameUISettings)
DEFINE_RECORD(game::ItemBookSettings::BookItemData)
DEFINE_RECORD(game::ItemBookSettings)
DEFINE_RECORD(game::OfferSystemSettings)
DEFINE_RECORD(game::RewardObjectSettings)
DEFINE_RECORD(game::RewardObjectSystemSettings)
DEFINE_RECORD(game::SortSettings)
DEFINE_RECORD(game::SuperWorkerSettings)

namespace game {

using namespace engine;

void InstallSystemSettings(Container& container) {
    BindSettings<VisualSystemSettings>(container);
    BindSettings<GameUISettings>(container);
    BindSettings<FloatingGiftsSettings>(container);
    BindSettings<OfferSystemSettings>(container);
    BindSettings<RewardObjectSystemSettings>(container);
    BindSettings<SortSettings>(container);
    BindSettings<SuperWorkerSettings>(container);
    BindSettings<ItemBookSettings>(container);
    BindSettings<AirShipsSettings>(container);
}

}  // namespace game
