#include "board/undo/merge_data.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::MergeData)

namespace game {

MergeData DescribeMerge(const std::string& baseId, const Merge& merge) {
    const Entities& created = merge.ForGood();
    const int count = static_cast<int>(created.size());
    return {.MergedEntities = created,
            .BaseID = baseId,
            .MergedID = created.at(0)->Id(),
            .BaseCount = count / 2 * 5 + count % 2 * 3,
            .MergedCount = count,
            .Merge = merge};
}

}  // namespace game
