// The tutorial's own data, its loops, and what it tells analytics.
#include <algorithm>

#include "framework/utils/dictionaries.h"
#include "save/sections/tutorial_data.h"
#include "services/analytics/analytics_service.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// A key that is there keeps its value.
struct AddCustomDataAction : TutorialAction {
    StringDictionary data;
    std::string tutorial;  // empty: its own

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

// Without failOnMissingData its branch stops here for good when a key is missing.
struct HasCustomDataAction : TutorialAction {
    StringDictionary data;  // only the keys count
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
    // Which round of a cycle this is, from 1.
    int RoundOf(std::string_view cycle) const {
        return (HasData(cycle, true) ? GetData(cycle, true).Number().value_or(0) : 0) + 1;
    }
};

// Fails in every round but the last: its fail link leads back into the loop. The count is saved under its name.
struct CycleTutorialAction : CountingAction {
    int cycleCount = 0;

    void OnStart() override {
        const int round = RoundOf(GUID);
        if (round < cycleCount) AddData(GUID, round, true);
        FinishOrFail(round >= cycleCount);
    }
    DECIDING_ACTION(CycleTutorialAction, "Common/Cycle", cycleCount)
};

// Always fails: lead on with onFail.
struct AnalyticsEventAction : TutorialAction {
    std::string actionName, param;

    void OnStart() override {
        Get<AnalyticsService>().SendTutorial(ID(), Format("{0}_{1}", actionName, param));
        Fail();
    }
    DECIDING_ACTION(AnalyticsEventAction, "Analytics/Send analytics event", actionName, param)
};

// Always fails too.
struct CycleAnalyticsEventAction : CountingAction {
    std::string actionName, param;
    std::string cycleAction;  // a step's name

    void OnStart() override {
        Get<AnalyticsService>().SendTutorial(ID(), Format("{0}_{1}_{2}", actionName, param, RoundOf(cycleAction)));
        Fail();
    }
    DECIDING_ACTION(CycleAnalyticsEventAction, "Analytics/Send analytics event with cycle", actionName, param,
                    cycleAction)
};

}  // namespace game::tutorial
