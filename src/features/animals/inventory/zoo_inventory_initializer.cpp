#include "features/animals/inventory/zoo_inventory_initializer.h"

#include "features/animals/inventory/zoo_inventory_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/sections/zoo_inventory_data.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> ZooInventoryInitializer::Init() {
    if (!_inventory.Data) {
        const auto* slots = _configs.Get<MetaConfig>(Constants::kZooInventoryDefaultSlotsCapacityKey);
        _inventory.Data.GetOrCreate().Capacity = slots ? slots->GetInt() : 0;
    }
    _service.Init();
    co_return;
}

}  // namespace game
