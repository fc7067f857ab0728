/*
 * Stores the progress in the twisted park in three parts: the areas, the state of their display
 * and the chosen variant.
 */
#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct TwistedAreasData {
    std::vector<int> UnlockedAreasIndices;
    std::vector<int> HealedAreasIndices;
    // Kept apart from HealedAreasIndices; nothing in this struct ties the two together.
    int HealedAreasCurrentCount = 0;
    RECORD(TwistedAreasData, UnlockedAreasIndices, HealedAreasIndices, HealedAreasCurrentCount)
};

struct TwistedVisualData {
    int HealedAreasCount = 0;
    // These indices start at 0, so a 0 alone doesn't show that one was set.
    int CurrentIndex = 0;
    int LastHealedIndex = 0;
    int LastRevealedIndex = 0;
    RECORD(TwistedVisualData, HealedAreasCount, CurrentIndex, LastHealedIndex, LastRevealedIndex)
};

struct TwistedVariantData {
    std::string VariantId;
    RECORD(TwistedVariantData, VariantId)
};

struct TwistedParkData {
    TwistedAreasData AreasData;
    TwistedVisualData VisualData;
    TwistedVariantData VariantData;
    RECORD(TwistedParkData, AreasData, VisualData, VariantData)
};

class TwistedParkDataProvider : public SectionProvider<TwistedParkData, "TwistedAreas"> {};

}  // namespace game
