#include "features/manufacturing/commands/shelf_commands.h"

#include <algorithm>
#include <stdexcept>

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "ui/entity/i_added_resources_ui_manager.h"

DEFINE_RECORD(game::ManufacturingCollectCompletedGoodsCommand)
DEFINE_RECORD(game::ManufacturingCollectAllCompletedGoodsCommand)

namespace game {

using namespace engine;

Task<> ManufacturingCollectCompletedGoodsCommandHandler::Process(ManufacturingCollectCompletedGoodsCommand& command,
                                                                 const CommandContext&) {
    std::vector<std::string>& shelf = command.House->Get<ManufacturingComponent>().CompletedGoods;
    if (command.Index < 0 || command.Index >= std::ssize(shelf))
        throw std::out_of_range(Format("{0} has no finished goods at {1}.", *command.House, command.Index));
    shelf.erase(shelf.begin() + command.Index);
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    RefreshVisual(*command.House);
    co_return;
}

Task<> ManufacturingCollectAllCompletedGoodsCommandHandler::Process(
    ManufacturingCollectAllCompletedGoodsCommand& command, const CommandContext&) {
    std::vector<std::string>& shelf = command.House->Get<ManufacturingComponent>().CompletedGoods;
    int progress = 0;
    for (const RewardEntry& goods : command.Goods) {
        for (int piece = 0; piece < goods.Amount; ++piece) {
            if (auto found = std::ranges::find(shelf, goods.ResourceID); found != shelf.end()) shelf.erase(found);
            progress += _catalogue.GetGoodsConfig(goods.ResourceID).ManufacturingProgress;
        }
    }
    _state.DirtyStates.Add(command.House, EntityDirtyState::Update);
    RefreshVisual(*command.House);
    _bubbles->ShowAddedResourceBubbleHouse(command.House->ConfigAs<HouseConfig>().ProgressIconPath, progress,
                                           command.House);
    co_return;
}

}  // namespace game
