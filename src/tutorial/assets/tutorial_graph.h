#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tutorial/assets/tutorial_info.h"

namespace game {

struct TutorialStep {
    TutorialAction* Action = nullptr;
    // The kind of the first link that leads to this step. If that is Precondition, this is a side step, and no other
    // step follows it.
    game::TransitionType TransitionType = game::TransitionType::Default;
    std::vector<const TutorialStep*> PreviousSteps = {};
    std::vector<const TutorialStep*> NextSteps = {};
    std::vector<const TutorialStep*> FailSteps = {};
    std::vector<const TutorialStep*> PreconditionSteps = {};

    // The stage ids of the nearest checkpoints before this step, on each way that leads to it.
    std::vector<std::string> PreviousStages() const;
};

// The steps that can be reached from the start of a tutorial, with their links.
class TutorialGraph {
public:
    // Throws std::invalid_argument for links or names that don't fit together.
    static TutorialGraph ConstructGraph(const TutorialInfo& tutorial);

    TutorialGraph(TutorialGraph&&) = default;

    const TutorialInfo* Tutorial = nullptr;
    const TutorialStep* RootStep = nullptr;
    std::vector<const TutorialStep*> Preconditions;
    std::map<std::string, TutorialStep> Steps;  // by GUID

    // Null if no step has that stage id.
    const TutorialStep* StepOfStage(std::string_view stageId) const;

private:
    TutorialGraph() = default;
    TutorialStep& AddStep(TutorialAction& action, TransitionType type);
    void AddPreconditions();
};

}  // namespace game
