#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "save/store/section_provider.h"

namespace game {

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
    std::optional<TutorialUserData> RuntimeData;  // for this run only
    RECORD(TutorialEntryData, TutorialID, ActiveStages, UserData)
};

struct TutorialData {
    std::vector<std::shared_ptr<TutorialEntryData>> TutorialEntries;
    std::vector<std::string> FinishedTutorials;
    RECORD(TutorialData, TutorialEntries, FinishedTutorials)
};

class TutorialDataProvider : public SectionProvider<TutorialData, "Tutorial"> {};

}  // namespace game
