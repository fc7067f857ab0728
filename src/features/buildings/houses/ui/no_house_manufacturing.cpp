/*
 * Opens the house popup through the UI service and fills it in the callback, which keeps its own
 * copy of the entity pointer.
 */
#include "features/buildings/houses/ui/no_house_manufacturing.h"

#include "features/buildings/houses/ui/windows/house_popup_view_model.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void NoHouseManufacturing::OpenWindow(const EntityPtr& house) {
    _ui->ShowWindow<HousePopupViewModel>([house](auto& window) { window.Init(house); });
}

}  // namespace game
