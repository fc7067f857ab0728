#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct ZooInventoryData {
    int Capacity = 0;                // in slots
    std::vector<std::string> Items;  // the ids of the animals
    bool IsUnlocked = false;
    RECORD(ZooInventoryData, Capacity, Items, IsUnlocked)
};

class ZooInventoryDataProvider : public SectionProvider<ZooInventoryData, "ZooInventory"> {};

}  // namespace game
