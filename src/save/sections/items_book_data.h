#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct ExploredEntityData {
    std::string Id;
    bool IsExplored = false;
    bool IsRewardCollected = false;
    RECORD(ExploredEntityData, Id, IsExplored, IsRewardCollected)
};

struct ItemsBookData {
    std::vector<ExploredEntityData> ExploredEntities;
    RECORD(ItemsBookData, ExploredEntities)
};

class ItemsBookDataProvider : public SectionProvider<ItemsBookData, "ItemsBook"> {};

}  // namespace game
