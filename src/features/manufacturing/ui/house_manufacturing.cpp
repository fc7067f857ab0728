/*
 * Passes the requests of a house on to the service, the catalogue, the command processor and the
 * UI. It keeps no state of its own about a house or its goods.
 */
#include "features/manufacturing/ui/house_manufacturing.h"

#include "features/manufacturing/commands/shelf_commands.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "framework/commands/i_commands_processor.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

bool HouseManufacturing::AutoCollectManufacturing() const { return _manufacturing.AutoCollectManufacturing; }

std::vector<const GoodsConfig*> HouseManufacturing::GetAvailableGoodsForHouse(const GameEntity& house) const {
    return _catalogue.GetAvailableGoodsForHouse(house);
}

Task<> HouseManufacturing::CollectCompletedGoods(EntityPtr house, RewardEntries goods, bool withSave) {
    // The command takes over the house and the goods, so it doesn't depend on this function's
    // parameters while the task runs.
    ManufacturingCollectAllCompletedGoodsCommand collect{.House = std::move(house), .Goods = std::move(goods)};
    return withSave ? _commands.Execute(std::move(collect)) : _commands.ExecuteWithoutSave(std::move(collect));
}

void HouseManufacturing::OpenWindow(const EntityPtr& house) {
    // The house is captured by value, so the callback holds its own pointer even if it runs after
    // this call has returned.
    _ui->ShowWindow<ManufacturingPopupViewModel>([house](auto& window) { window.Init(house, false); });
}

}  // namespace game
