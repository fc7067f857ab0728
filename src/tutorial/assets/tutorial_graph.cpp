/*
 * Turns the actions and transitions of a tutorial into a graph of steps. ConstructGraph goes
 * breadth first from the starting action, so an action that can't be reached gets no step unless
 * it is a precondition of the tutorial, and those are added last. Steps holds the steps by GUID,
 * while the queue, RootStep and the links are pointers into it, so its elements must keep their
 * addresses as it grows. PreviousStages follows the back links that Connect has set.
 */
#include "tutorial/assets/tutorial_graph.h"

#include <algorithm>
#include <set>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "tutorial/actions/tutorial_action.h"

namespace game {

using namespace engine;

namespace {

TutorialAction& TargetOf(const TutorialInfo& tutorial, const TutorialTransition& link) {
    for (const auto& action : tutorial.TutorialActions) {
        if (action->GUID == link.InputGUID) return *action;
    }
    throw std::invalid_argument(Format("the tutorial {0} has no action {1}", tutorial.ID, link.InputGUID));
}

void Connect(TutorialStep& from, TutorialStep& to, TransitionType type) {
    // A precondition is stored only in the step that has it. It gets no back link, so
    // CollectStages doesn't pass through it.
    if (type == TransitionType::Precondition) return from.PreconditionSteps.push_back(&to);
    (type == TransitionType::Fail ? from.FailSteps : from.NextSteps).push_back(&to);
    to.PreviousSteps.push_back(&from);
}

void CollectStages(const TutorialStep& step, std::set<const TutorialStep*>& visited, std::vector<std::string>& stages) {
    for (const TutorialStep* previous : step.PreviousSteps) {
        // Steps can be reached by several paths or lie on a loop. Without this test a stage could
        // be listed twice, or the recursion might not end.
        if (!visited.insert(previous).second) continue;
        const std::string& stage = previous->Action->StageID;
        // The search stops at the nearest stage on a path and goes further back only through steps
        // without one.
        stage.empty() ? CollectStages(*previous, visited, stages) : stages.push_back(stage);
    }
}

}  // namespace

std::vector<std::string> TutorialStep::PreviousStages() const {
    std::set<const TutorialStep*> visited;
    std::vector<std::string> stages;
    CollectStages(*this, visited, stages);
    return stages;
}

TutorialGraph TutorialGraph::ConstructGraph(const TutorialInfo& tutorial) {
    TutorialGraph graph;
    graph.Tutorial = &tutorial;
    std::vector<TutorialStep*> queue{&graph.AddStep(*tutorial.StartingAction, TransitionType::Default)};
    graph.RootStep = queue.front();
    // The queue grows inside the loop, so it is read by index. A push_back can invalidate
    // iterators.
    for (size_t i = 0; i < queue.size(); ++i) {
        for (const TutorialTransition& link : tutorial.Transitions) {
            if (link.OutputGUID != queue[i]->Action->GUID) continue;
            TutorialAction& target = TargetOf(tutorial, link);
            // A known target is linked but not queued again, so loops end. It keeps the type of
            // the link that reached it first.
            if (!graph.Steps.contains(target.GUID)) {
                queue.push_back(&graph.AddStep(target, link.TransitionType));
            } else if (link.TransitionType != TransitionType::Precondition) {
                LogWarning("Multiple links on non-precondition action " + target.Name());
            }
            Connect(*queue[i], graph.Steps.at(target.GUID), link.TransitionType);
        }
    }
    graph.AddPreconditions();
    return graph;
}

TutorialStep& TutorialGraph::AddStep(TutorialAction& action, TransitionType type) {
    // This must come before the insertion, or the step could find itself. A repeated stage is only
    // logged, while a repeated GUID throws.
    if (const TutorialStep* other = StepOfStage(action.StageID))
        LogError(Format("Stage {0} of {1} already exits on {2}", action.StageID, action.Name(), other->Action->Name()));
    auto [step, isNew] = Steps.try_emplace(action.GUID, TutorialStep{&action, type});
    if (!isNew) throw std::invalid_argument(Format("the tutorial {0} has two actions {1}", Tutorial->ID, action.GUID));
    return step->second;
}

void TutorialGraph::AddPreconditions() {
    for (const auto& action : Tutorial->TutorialPreconditions)
        Preconditions.push_back(&AddStep(*action, TransitionType::Precondition));
}

const TutorialStep* TutorialGraph::StepOfStage(std::string_view stageId) const {
    if (stageId.empty()) return nullptr;
    for (const auto& action : Tutorial->TutorialActions) {
        auto step = Steps.find(action->GUID);
        if (action->StageID == stageId && step != Steps.end()) return &step->second;
    }
    return nullptr;
}

}  // namespace game
