#include "board/undo/merge_data.h"

#include <algorithm>

#include "engine/records/define.h"
#include "save/config/entities/game_entity_config.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::MergeData)

namespace game {

MergeData DescribeMerge(const std::string& baseId, const Entities& created) {
    const GameEntityConfig& result = *created.at(0)->Config;
    const int count = static_cast<int>(created.size());
    const int rewarded = static_cast<int>(std::ranges::count(created, true, &GameEntity::IsActive));

    MergeData data;
    data.MergedEntities = created;
    data.BaseID = baseId;
    data.MergedID = result.Id;
    data.BaseCount = count / 2 * 5 + count % 2 * 3;
    data.MergedCount = count;
    data.Experience = result.Experience * rewarded;
    for (size_t i = 0; i < std::min(result.MergeRewardIDs.size(), result.MergeRewardValues.size()); ++i) {
        data.RewardIDs.push_back(result.MergeRewardIDs[i]);
        data.RewardsCounts.push_back(result.MergeRewardValues[i] * rewarded);
        // The merge gave this in place of the item's own.
        if (data.RewardIDs.back() == Constants::kPlayerExperienceId && data.RewardsCounts.back() > 0)
            data.Experience = 0;
    }
    return data;
}

}  // namespace game
