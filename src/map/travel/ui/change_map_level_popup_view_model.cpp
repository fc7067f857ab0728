/*
 * Fills the travel window with a card for each level that isn't an event island, and hands the
 * islands to the separate expeditions card. A click on an available card goes through the level
 * change service, which may ask the player first, and then closes the window and requests the
 * load.
 */
#include "map/travel/ui/change_map_level_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "map/levels/map_level_service.h"
#include "map/travel/map_indication_service.h"
#include "map/travel/ui/expeditions_item_view_model.h"
#include "map/travel/ui/level_change_service.h"
#include "map/travel/ui/level_item_view_model.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"

DEFINE_COMPONENT(game::ChangeMapLevelPopupViewModel)
DEFINE_COMPONENT(game::LevelItemViewModel)

namespace game {

using namespace engine;

void ChangeMapLevelPopupViewModel::Construct(Container& container, PlayerDataProvider& player,
                                             MapLevelDataProvider& mapLevel, MapLevelService& mapLevels,
                                             IMapLoadingQueueService& loading, LevelChangeService& levelChange,
                                             MapIndicationService& indications) {
    _container = &container;
    _playerDataProvider = &player;
    _mapLevelDataProvider = &mapLevel;
    _mapLevelService = &mapLevels;
    _mapLoadingService = &loading;
    _levelChangeService = &levelChange;
    _mapIndicationService = &indications;
}

void ChangeMapLevelPopupViewModel::Init() {
    // Items is emptied before the old cards are destroyed, so the list never holds a destroyed
    // card, and a second Init replaces the cards instead of doubling them.
    for (const auto& item : std::exchange(Items, {})) item->Owner().Destroy();
    for (const MapLevelConfig* level : _mapLevelService->MapLevelConfigs()) {
        if (level->LevelType != MapLevelType::LiveOpsIsland) AddItem(*level);
    }
    expeditionsItemViewModel->Init(*this);
}

// The first state that fits wins, in the order fake, current, locked, available. So the level
// where the player is shows as current even if its required level is above his.
void ChangeMapLevelPopupViewModel::AddItem(const MapLevelConfig& level) {
    auto& item = itemTemplate->CopyAs<LevelItemViewModel>({.Parent = itemParent.Get(), .Injector = _container});
    item.Owner().Name = level.LevelId;
    item.LevelId = level.LevelId;
    item.Title = level.Title;
    item.Icon = level.IconPath;
    item.InactiveIcon = level.InactiveIconPath;
    item.RequiredLevel = level.RequiredPlayerLevel;
    if (level.IsFake) {
        item.IsStateFake = true;
    } else if (level.LevelId == _playerDataProvider->Data->MapLevelId) {
        // It's the main map's level that counts, wherever the player is. With a required level of
        // 5, a main map at level 4 leaves the card locked, and one at level 5 makes it available.
        item.IsStateCurrent = true;
    } else if (_mapLevelDataProvider->DataByLevelId().At(Constants::kMainMap)->Level < level.RequiredPlayerLevel) {
        item.IsStateLocked = true;
    } else {
        item.IsStateAvailable = true;
        item.IsUnexplored = _mapIndicationService->HasIndication(level.LevelId);
    }
    item.ButtonClicked.Add(*this, [this](LevelItemViewModel& clicked) { ItemClickedHandler(clicked); });
    Items.emplace_back(item);
}

void ChangeMapLevelPopupViewModel::ItemClickedHandler(LevelItemViewModel& item) {
    if (!item.IsStateAvailable) return;
    // The action may run later, after a confirmation, so it holds a copy of the id and doesn't
    // depend on the card.
    _levelChangeService->HandleLevelChange(*this, [this, levelId = item.LevelId] {
        Close();
        _mapLoadingService->Load(levelId).Forget();
    });
}

}  // namespace game
