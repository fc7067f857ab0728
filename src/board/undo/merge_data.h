#pragma once

#include <string>

#include "board/merging/merge.h"
#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// The last merge, as long as it can be undone. It isn't saved.
struct MergeData {
    Entities MergedEntities;
    std::string BaseID;
    std::string MergedID;
    int BaseCount = 0;
    int MergedCount = 0;
    game::Merge Merge{Entities()};  // contains all that an undo must take back

    RECORD(MergeData, MergedEntities, BaseID, MergedID, BaseCount, MergedCount)
};

// Describes a merge of items with this id.
MergeData DescribeMerge(const std::string& baseId, const Merge& merge);

}  // namespace game
