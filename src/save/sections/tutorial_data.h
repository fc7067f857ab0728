/*
 * Stores the running tutorials with their active stages and parameters, and the ids of the
 * finished ones.
 */
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "save/store/section_provider.h"

namespace game {

// A declaration is enough, since a shared_ptr can hold a type that is still incomplete.
struct TutorialRuntimeData;

struct TutorialUserDataEntry {
    std::string Key;
    engine::Json Value;
    RECORD(TutorialUserDataEntry, Key, Value)
};

struct TutorialUserData {
    std::vector<TutorialUserDataEntry> Parameters;
    RECORD(TutorialUserData, Parameters)
};

struct TutorialEntryData {
    std::string TutorialID;
    std::vector<std::string> ActiveStages;
    std::optional<TutorialUserData> UserData;
    std::shared_ptr<TutorialRuntimeData> RuntimeData;  // for this run only
    RECORD(TutorialEntryData, TutorialID, ActiveStages, UserData)
};

struct TutorialData {
    std::vector<std::shared_ptr<TutorialEntryData>> TutorialEntries;
    std::vector<std::string> FinishedTutorials;
    RECORD(TutorialData, TutorialEntries, FinishedTutorials)

    // Null while that tutorial doesn't run.
    TutorialEntryData* FindEntry(std::string_view tutorialId) const {
        // Skips null entries and gives the first match. The list still owns the entry, so the
        // pointer is good only while the entry stays there. It can be changed even through a const
        // TutorialData.
        for (const auto& entry : TutorialEntries) {
            if (entry && entry->TutorialID == tutorialId) return entry.get();
        }
        return nullptr;
    }
};

class TutorialDataProvider : public SectionProvider<TutorialData, "Tutorial"> {};

}  // namespace game
