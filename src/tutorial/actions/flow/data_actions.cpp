// The data that a tutorial saves, loops, and analytics events.
#include <algorithm>

#include "framework/utils/dictionaries.h"
#include "save/sections/tutorial_data.h"
#include "services/analytics/analytics_service.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Keys that exist already keep their values.
struct AddCustomDataAction : TutorialAction {
    StringDictionary data;
    std::string tutorial;  // if empty, its own tutorial

    void OnStart() override {
        const std::string& id = tutorial.empty() ? ID() : tutorial;
        auto& store = Get<StageData>();
        for (const auto& [key, value] : data) {
            if (!store.HasData(id, key, true)) store.AddData(id, key, Json(value), true);
        }
        Finish();
    }
    ACTION(AddCustomDataAction, "Data/Add custom data", data, tutorial)
};

// If a key is missing, this fails. Without failOnMissingData it doesn't even fail, and its branch never goes on.
struct HasCustomDataAction : TutorialAction {
    StringDictionary data;  // the values are ignored
    std::string tutorial;
    bool failOnMissingData = false;

    void OnStart() override {
        bool holds = !data.Empty();
        for (const auto& entry : data)
            holds &= Get<StageData>().HasData(tutorial.empty() ? ID() : tutorial, entry.first, true);
        if (holds || failOnMissingData) FinishOrFail(holds);
    }
    DECIDING_ACTION(HasCustomDataAction, "Data/Has custom data", data, tutorial, failOnMissingData)
};

struct RemoveStageDataAction : TutorialAction {
    std::vector<std::string> stages;

    void OnStart() override {
        TutorialEntryData* entry = Get<TutorialDataProvider>().Data->FindEntry(ID());
        if (!entry) return LogError("Can't find tutorial data with id " + ID());
        for (const std::string& stage : stages) std::erase(entry->ActiveStages, stage);
        Finish();
    }
    ACTION(RemoveStageDataAction, "Data/Remove stages", stages)
};

struct CountingAction : TutorialAction {
    // The current round of a cycle, counted from 1.
    int RoundOf(std::string_view cycle) const {
        return (HasData(cycle, true) ? GetData(cycle, true).Number().value_or(0) : 0) + 1;
    }
};

// Ends a loop after so many rounds. It fails in each round before the last, so its fail link must lead back to the
// start of the loop. The number of rounds is saved under the step's name.
struct CycleTutorialAction : CountingAction {
    int cycleCount = 0;

    void OnStart() override {
        const int round = RoundOf(GUID);
        if (round < cycleCount) AddData(GUID, round, true);
        FinishOrFail(round >= cycleCount);
    }
    DECIDING_ACTION(CycleTutorialAction, "Common/Cycle", cycleCount)
};

// Always fails, so write the next step into onFail.
struct AnalyticsEventAction : TutorialAction {
    std::string actionName, param;

    void OnStart() override {
        Get<AnalyticsService>().SendTutorial(ID(), Format("{0}_{1}", actionName, param));
        Fail();
    }
    DECIDING_ACTION(AnalyticsEventAction, "Analytics/Send analytics event", actionName, param)
};

// Always fails, too.
struct CycleAnalyticsEventAction : CountingAction {
    std::string actionName, param;
    std::string cycleAction;  // the name of the loop's CycleTutorialAction

    void OnStart() override {
        Get<AnalyticsService>().SendTutorial(ID(), Format("{0}_{1}_{2}", actionName, param, RoundOf(cycleAction)));
        Fail();
    }
    DECIDING_ACTION(CycleAnalyticsEventAction, "Analytics/Send analytics event with cycle", actionName, param,
                    cycleAction)
};

}  // namespace game::tutorial
