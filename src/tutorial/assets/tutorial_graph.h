#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tutorial/assets/tutorial_info.h"

namespace game {

struct TutorialStep {
    TutorialAction* Action = nullptr;
    // Of the first link that reached it. Precondition makes it a side step, whose end leads nowhere.
    game::TransitionType TransitionType = game::TransitionType::Default;
    std::vector<const TutorialStep*> PreviousSteps = {};
    std::vector<const TutorialStep*> NextSteps = {};
    std::vector<const TutorialStep*> FailSteps = {};
    std::vector<const TutorialStep*> PreconditionSteps = {};

    // The stage ids of the nearest checkpoints on all roads that lead here.
    std::vector<std::string> PreviousStages() const;
};

// The actions of a tutorial that its start can reach, joined by their links.
class TutorialGraph {
public:
    // Throws std::invalid_argument for links or names that don't fit together.
    static TutorialGraph ConstructGraph(const TutorialInfo& tutorial);

    TutorialGraph(TutorialGraph&&) = default;

    const TutorialInfo* Tutorial = nullptr;
    const TutorialStep* RootStep = nullptr;
    std::vector<const TutorialStep*> Preconditions;
    std::map<std::string, TutorialStep> Steps;  // by GUID

    // Null when no step is that checkpoint.
    const TutorialStep* StepOfStage(std::string_view stageId) const;

private:
    TutorialGraph() = default;
    TutorialStep& AddStep(TutorialAction& action, TransitionType type);
    void AddPreconditions();
};

}  // namespace game
