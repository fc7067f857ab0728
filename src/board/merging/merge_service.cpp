/*
 * Works out how many results a merge gives and how many items are left over.
 */
#include "board/merging/merge_service.h"

#include "save/config/entities/character_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

MergeCount MergeService::CalculateEntityCount(int groupSize, std::string_view newId) const {
    // These kinds give one result whatever the size of the group, and nothing is left over.
    if (IsSingle(newId)) return {.Results = 1};
    // Nine items: the rest is 4, so there are 2 + 1 = 3 results and 4 % 3 = 1 leftover.
    int rest = groupSize % 5;
    return {.Results = groupSize / 5 * 2 + rest / 3, .Leftovers = rest % 3};
}

bool MergeService::IsSingle(std::string_view id) const {
    // An unknown id gives null, which both casts pass on, so it counts as an ordinary item.
    const auto* config = _configs.Get<GameEntityConfig>(id);
    return dynamic_cast<const CharacterConfig*>(config) ||
           dynamic_cast<const MainLiveOpsCollectionSourceConfig*>(config);
}

}  // namespace game
