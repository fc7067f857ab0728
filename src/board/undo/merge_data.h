#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Quest;

struct MergeQuestData {
    std::shared_ptr<game::Quest> Quest;
    int Progress = 0;
};

struct MergeBattlePassData {
    std::string Id;
    int Progress = 0;
    int Level = 0;
};

struct MergePiggyBankOfferData {
    std::string Id;
    int Progress = 0;  // before the merge
};

// What the last merge took and gave. It is not saved.
struct MergeData {
    Entities MergedEntities;
    std::string BaseID;
    std::string MergedID;
    int BaseCount = 0;
    int MergedCount = 0;
    int Experience = 0;
    std::vector<std::string> RewardIDs;
    std::vector<int> RewardsCounts;

    // Each is filled by its feature's IMergeUndoShare.
    std::vector<MergeQuestData> AffectedQuests;
    std::vector<MergeBattlePassData> AffectedBattlePasses;
    std::vector<MergePiggyBankOfferData> AffectedPiggyBankOffers;

    RECORD(MergeData, MergedEntities, BaseID, MergedID, BaseCount, MergedCount, Experience, RewardIDs, RewardsCounts)
};

// Of a merge that has just made these from items of the id.
MergeData DescribeMerge(const std::string& baseId, const Entities& created);

}  // namespace game
