/*
 * Builds the road of steps from configs and tracks where the player stands on it. ConstructGraph
 * links the steps, rejects circles and sets nesting levels; InitGraph then restores the statuses
 * from the current step and the selected branches, and TryMoveTo advances. Steps owns the nodes,
 * and all links between them are plain pointers. Moves and distance lookups need Current, so
 * InitGraph must come first, and again after Reset.
 */
#include "liveops/events/tour/pelko_show_graph.h"

#include <algorithm>
#include <deque>
#include <stdexcept>
#include <utility>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/liveops/main_event_configs.h"

namespace game {

using namespace engine;

namespace {

// A fork raises the level and a join lowers it. From a fork at level 0 into two branches, each
// branch gets 0 + 2 - 1 = 1, and the step where both join gets 1 + 1 - 2 = 0. A join is visited
// once for each way into it, and the recursion ends only on a road without circles.
void SetUpNesting(PelkoShowStep& step) {
    if (!step.PreviousSteps.empty()) {
        const PelkoShowStep& before = *step.PreviousSteps.front();
        int opened = step.NextSteps.empty() ? 1 : static_cast<int>(before.NextSteps.size());
        int closed = static_cast<int>(step.PreviousSteps.size());
        step.NestingLevel = before.NestingLevel + opened - (step.NextSteps.empty() ? std::min(closed, 2) : closed);
    }
    for (PelkoShowStep* next : step.NextSteps) SetUpNesting(*next);
}

// Hides the branch, up to the place where it joins the road again.
void DeactivateBranch(PelkoShowStep& step, int floor) {
    step.SetStatus(RoadElementStatus::Hided);
    for (PelkoShowStep* next : step.NextSteps) {
        // For a branch at level 1 the join at level 0 lies below the floor and stays visible. A
        // fork inside the branch lies higher and is hidden with it.
        if (next->NestingLevel >= floor) DeactivateBranch(*next, floor);
    }
}

void HideOtherBranches(const PelkoShowStep& fork, const PelkoShowStep& chosen) {
    for (PelkoShowStep* next : fork.NextSteps) {
        if (next != &chosen) DeactivateBranch(*next, next->NestingLevel);
    }
}

// A step also leads to itself.
bool LeadsTo(const PelkoShowStep& from, const PelkoShowStep& to) {
    return &from == &to || std::ranges::any_of(from.NextSteps, [&to](const auto* next) { return LeadsTo(*next, to); });
}

// Null at the end of the road.
PelkoShowStep* ChosenAfter(const PelkoShowStep& step, PelkoShowGraph::StepIds selected) {
    // Only a real fork consults the selection, so a plain stretch of road needs no entry there.
    if (step.NextSteps.size() < 2) return step.NextSteps.empty() ? nullptr : step.NextSteps.front();
    for (PelkoShowStep* next : step.NextSteps) {
        if (std::ranges::count(selected, next->Id())) return next;
    }
    throw std::out_of_range("No branch is selected at the fork " + step.Id());
}

}  // namespace

const std::string& PelkoShowStep::Id() const { return Config.Id; }

void PelkoShowStep::SetStatus(RoadElementStatus status) {
    // The new status is stored before the notification, and setting the same status again notifies
    // nobody.
    if (std::exchange(_status, status) != status) OnStatusChanged(status);
}

PelkoShowGraph PelkoShowGraph::ConstructGraph(std::span<const PelkoShowStepConfig* const> configs) {
    if (configs.empty()) throw std::invalid_argument("The road has no steps");
    PelkoShowGraph graph;
    for (const PelkoShowStepConfig* config : configs) {
        if (graph.Find(config->Id)) throw std::invalid_argument("The road has two steps " + config->Id);
        graph.Steps.push_back(std::make_unique<PelkoShowStep>(*config));
    }
    // Links are made in a second pass because a step may name one that comes later in the list. An
    // unknown id throws.
    for (const auto& step : graph.Steps) {
        // A missing list marks the end of the road. If several steps lack one, each further one is
        // logged and the last of them wins.
        if (!step->Config.NextStepsIds) {
            if (graph.LastStep)
                LogError(Format("Last step {0} already exist, but trying to add another {1}", graph.LastStep->Id(),
                                step->Id()));
            graph.LastStep = step.get();
            continue;
        }
        for (const std::string& id : *step->Config.NextStepsIds) {
            step->NextSteps.push_back(&graph.Get(id));
            step->NextSteps.back()->PreviousSteps.push_back(step.get());
        }
    }
    // This has to precede SetUpNesting, which would never return from a circle.
    graph.RejectCircles();
    // The first config must be the start of the road: steps that cannot be reached from it get no
    // nesting level here.
    SetUpNesting(*graph.Steps.front());
    return graph;
}

// Throws if the road has a circle: it removes steps that nothing leads to, until only a circle can remain.
void PelkoShowGraph::RejectCircles() const {
    std::vector<const PelkoShowStep*> left;
    for (const auto& step : Steps) left.push_back(step.get());
    auto isLeft = [&left](const PelkoShowStep* step) { return std::ranges::count(left, step) > 0; };
    while (!left.empty()) {
        auto start =
            std::ranges::find_if(left, [&](auto* step) { return std::ranges::none_of(step->PreviousSteps, isLeft); });
        // Steps after a circle remain along with it, so the one named in the message may lie
        // beyond the circle.
        if (start == left.end())
            throw std::invalid_argument("The road runs in a circle at or before " + left.front()->Id());
        left.erase(start);
    }
}

PelkoShowStep* PelkoShowGraph::Find(std::string_view id) const {
    auto found = std::ranges::find_if(Steps, [id](const auto& step) { return step->Id() == id; });
    return found == Steps.end() ? nullptr : found->get();
}

PelkoShowStep& PelkoShowGraph::Get(std::string_view id) const {
    if (PelkoShowStep* step = Find(id)) return *step;
    throw std::out_of_range(Format("The road has no step '{0}'", id));
}

// Lists the step taken at each fork on a way from the start to the given step. Selected branches
// are preferred, but only those that lead there. Say a fork leads to B and C, which join at D: for
// D with C selected the result is C, with nothing selected it is B, and for B it is B even if C is
// selected. The result is empty if the start does not lead to the step.
std::vector<std::string> PelkoShowGraph::BranchesTo(std::string_view id, StepIds selected) const {
    std::vector<std::string> branches;
    const PelkoShowStep& end = Get(id);
    for (const PelkoShowStep* step = Steps.front().get(); step != &end && LeadsTo(*step, end);) {
        std::vector<const PelkoShowStep*> open(step->NextSteps.begin(), step->NextSteps.end());
        std::erase_if(open, [&end](const PelkoShowStep* next) { return !LeadsTo(*next, end); });
        const auto chosen = std::ranges::find_if(
            open, [selected](const PelkoShowStep* next) { return std::ranges::count(selected, next->Id()) > 0; });
        const bool isFork = step->NextSteps.size() > 1;
        // The loop condition ensures that at least one way remains open, so front() is valid.
        step = chosen == open.end() ? open.front() : *chosen;
        if (isFork) branches.push_back(step->Id());
    }
    return branches;
}

void PelkoShowGraph::InitGraph(std::string_view currentId, StepIds selected, bool hasFuel) {
    // Set first, because marking the way behind stops at Current. Each fork before it must have a
    // selected branch, or this throws. Steps further ahead keep the status that they had.
    Current = &Get(currentId);
    MarkTheWayBehind(selected);
    Current->SetStatus(RoadElementStatus::Current);
    UpdateNextNodes(hasFuel);
    MeasureDistances();
}

void PelkoShowGraph::Reset() {
    Current = nullptr;
    for (const auto& step : Steps) step->SetStatus(RoadElementStatus::Unavailable);
}

void PelkoShowGraph::MarkTheWayBehind(StepIds selected) {
    for (PelkoShowStep* step = Steps.front().get(); step && step != Current;) {
        step->SetStatus(RoadElementStatus::Completed);
        PelkoShowStep* next = ChosenAfter(*step, selected);
        if (next) HideOtherBranches(*step, *next);
        step = next;
    }
}

// Walks backwards from the last step in the list, which must be the finish. Crossing from the last
// step of a stage to the first of the next costs nothing, so both have the same distance. Where
// ways of different length meet, the step is visited for each and the last visit counts, which is
// the way with the most links.
void PelkoShowGraph::MeasureDistances() {
    Steps.back()->DistanceToFinish = 0;
    for (std::deque<PelkoShowStep*> open{Steps.back().get()}; !open.empty(); open.pop_front()) {
        const PelkoShowStep& step = *open.front();
        for (PelkoShowStep* before : step.PreviousSteps) {
            bool isFree = step.StageFirstStep && before->StageLastStep;
            before->DistanceToFinish = step.DistanceToFinish + (isFree ? 0 : 1);
            open.push_back(before);
        }
    }
}

bool PelkoShowGraph::CanMoveTo(std::string_view id) const {
    // An unknown id throws here instead of giving false.
    return std::ranges::count(Current->NextSteps, &Get(id)) > 0;
}

PelkoShowGraph::PelkoShowMoveResult PelkoShowGraph::TryMoveTo(std::string_view id) {
    // A refused move leaves the graph as it was.
    if (!CanMoveTo(id)) return {};
    PelkoShowStep& target = Get(id);
    // Read before Current moves on. It tells the caller to add this step to the selection, which a
    // later InitGraph needs to get past the fork.
    const bool isFork = Current->NextSteps.size() > 1;
    HideOtherBranches(*Current, target);
    // Current already points to the target when the old step announces its new status.
    std::exchange(Current, &target)->SetStatus(RoadElementStatus::Completed);
    target.SetStatus(RoadElementStatus::Current);
    UpdateNextNodes(true);
    return {.IsSuccess = true, .AddToSelected = isFork};
}

void PelkoShowGraph::UpdateNextNodes(bool hasFuel) {
    for (PelkoShowStep* next : Current->NextSteps)
        next->SetStatus(hasFuel ? RoadElementStatus::Available : RoadElementStatus::Unavailable);
}

const PelkoShowStep& PelkoShowGraph::FindElementOnDistance(int distance) const {
    for (const auto& step : Steps) {
        // From 5 steps before the finish, a distance of 2 looks for a step at 3. If several
        // branches have one, the first in the list is taken.
        if (step->DistanceToFinish != Current->DistanceToFinish - distance) continue;
        auto beyond = std::ranges::find_if(step->NextSteps, &PelkoShowStep::StageFirstStep);
        // The two steps at a stage border share a distance, so the first step of the new stage is
        // preferred to the last of the old one.
        return step->StageLastStep && beyond != step->NextSteps.end() ? **beyond : *step;
    }
    throw std::out_of_range(Format("No step lies {0} after {1}", distance, Current->Id()));
}

// Counts the moves along the selected branches; the same step twice gives 0. If the road ends
// before the end step is met, this logs an error and returns the moves made so far. A fork without
// a selected branch throws.
int PelkoShowGraph::CalculateStepsCount(const PelkoShowStep& start, const PelkoShowStep& end, StepIds selected) {
    int count = 0;
    for (const PelkoShowStep* step = &start; step != &end; ++count) {
        step = ChosenAfter(*step, selected);
        if (step) continue;
        LogError(Format("{0} step is not leading to {1} step!", start.Id(), end.Id()));
        break;
    }
    return count;
}

// Walks back until a step is marked as the first of its stage. At a join it follows the step that
// was linked last. If no mark is found, it logs an error and returns the step where the walk
// ended.
const PelkoShowStep& PelkoShowGraph::FindStageFirstStep(const PelkoShowStep& step) {
    const PelkoShowStep* first = &step;
    while (!first->StageFirstStep && !first->PreviousSteps.empty()) first = first->PreviousSteps.back();
    if (!first->StageFirstStep) LogError(step.Id() + " step doesn't have step marked first in it's stage!");
    return *first;
}

}  // namespace game
