#include "features/animals/inventory/inventory_commands.h"

#include <algorithm>

#include "engine/records/define.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "framework/commands/command_context.h"
#include "save/constants.h"
#include "save/sections/zoo_inventory_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/requests/view_destroy_methods.h"

DEFINE_RECORD(game::ZooInventoryAddAnimalCommand)
DEFINE_RECORD(game::ZooInventoryRemoveAnimalCommand)
DEFINE_RECORD(game::ZooInventoryAddSlotsCommand)
DEFINE_RECORD(game::AnimalInventoryStatusChangedCommand)

namespace game {

using namespace engine;

Task<> ZooInventoryAddAnimalCommandHandler::Process(ZooInventoryAddAnimalCommand& command, const CommandContext&) {
    _inventory.Data->Items.push_back(command.Animal->Id());
    _entities.Destroy(command.Animal)
        .WithView(DisappearDestroyMethod{.Duration = 0.5f})
        .WithAnalytics("add_animal_inventory")
        .Destroy();
    co_return;
}

Task<> ZooInventoryRemoveAnimalCommandHandler::Process(ZooInventoryRemoveAnimalCommand& command,
                                                       const CommandContext&) {
    std::vector<std::string>& items = _inventory.Data->Items;
    if (auto found = std::ranges::find(items, command.Id); found != items.end()) items.erase(found);
    co_return;
}

Task<> ZooInventoryAddSlotsCommandHandler::Process(ZooInventoryAddSlotsCommand&, const CommandContext&) {
    _wallet.RemoveCurrency(Constants::kHardCurrencyId, _service->SlotsBuyPrice());
    _inventory.Data->Capacity += _service->SlotsToBuyAmount();
    co_return;
}

Task<> AnimalInventoryStatusChangedCommandHandler::Process(AnimalInventoryStatusChangedCommand& command,
                                                           const CommandContext&) {
    _inventory.Data->IsUnlocked = command.IsUnlocked;
    co_return;
}

}  // namespace game
