#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct ExpeditionData {
    std::string ID;
    bool WasPlayed = false;
    bool FlagReached = false;
    bool IsCompleted = false;
    bool UseAlternativeMainReward = false;
    std::vector<std::string> ExploredMainEntities;
    RECORD(ExpeditionData, ID, WasPlayed, FlagReached, IsCompleted, UseAlternativeMainReward, ExploredMainEntities)
};

// What the player has been shown of an expedition.
struct VisualData {
    std::string ID;
    bool FlagReached = false;
    bool IsCompleted = false;
    RECORD(VisualData, ID, FlagReached, IsCompleted)
};

struct ExpeditionsData {
    std::vector<ExpeditionData> Expeditions;
    std::vector<game::VisualData> VisualData;

    // Null for an expedition without a record.
    ExpeditionData* Find(std::string_view id);
    game::VisualData* FindVisualData(std::string_view id);
    RECORD(ExpeditionsData, Expeditions, VisualData)
};

class ExpeditionsDataProvider : public SectionProvider<ExpeditionsData, "Expeditions"> {};

}  // namespace game
