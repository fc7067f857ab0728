#pragma once

#include <string>

#include "board/merging/merge.h"
#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// The last merge, for as long as it may be undone. It is not saved.
struct MergeData {
    Entities MergedEntities;
    std::string BaseID;
    std::string MergedID;
    int BaseCount = 0;
    int MergedCount = 0;
    game::Merge Merge{Entities()};  // with what takes back all that it has brought

    RECORD(MergeData, MergedEntities, BaseID, MergedID, BaseCount, MergedCount)
};

// Of a merge of items of that id.
MergeData DescribeMerge(const std::string& baseId, const Merge& merge);

}  // namespace game
