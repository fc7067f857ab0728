#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct ExploredEntityData {
    std::string Id;
    bool IsExplored = false;
    bool IsRewardCollected = false;
    bool IsOpened = false;  // a chest: its kind asks no more
    RECORD(ExploredEntityData, Id, IsExplored, IsRewardCollected, IsOpened)
};

struct ItemsBookData {
    std::vector<ExploredEntityData> ExploredEntities;
    RECORD(ItemsBookData, ExploredEntities)
};

class ItemsBookDataProvider : public SectionProvider<ItemsBookData, "ItemsBook"> {};

}  // namespace game
