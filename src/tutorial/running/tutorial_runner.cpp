#include "tutorial/running/tutorial_runner.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "save/sections/tutorial_data.h"
#include "simulation/game_state.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game {

using namespace engine;

namespace {

// Steps that finish at once and are linked in a loop would never end the frame.
constexpr int kMostPasses = 1000;

}  // namespace

const TutorialInfo* TutorialRunner::FindActive(std::string_view id) const {
    auto found = std::ranges::find(_activeTutorials, id, &TutorialInfo::ID);
    return found == _activeTutorials.end() ? nullptr : *found;
}

std::shared_ptr<TutorialAction> TutorialRunner::LatestStepOf(const TutorialInfo& info) const {
    auto latest = std::ranges::find(_actions.rbegin(), _actions.rend(), &info, &TutorialAction::ParentInfo);
    return latest == _actions.rend() ? nullptr : *latest;
}

// ---- the frame

void TutorialRunner::ProcessTutorials() {
    for (int pass = 0; pass < kMostPasses; ++pass) {
        if (ProcessTutorialsCycle()) return;
    }
    LogError(Format("Tutorial steps still finish after {0} passes; a loop needs a fail link or a wait", kMostPasses),
             _actions.empty() ? "" : _actions.back()->Place);
}

// Goes from the newest step to the oldest, because the list changes on the way. Steps that are added wait for the next
// pass.
bool TutorialRunner::ProcessTutorialsCycle() {
    bool isDone = true;
    for (size_t i = _actions.size(); i-- > 0;) {
        if (i >= _actions.size()) return false;
        std::shared_ptr<TutorialAction> action = _actions[i];
        if (IsHeld(*action->ParentInfo)) continue;
        if (action->Stage == TutorialActionStage::Initialized) action->Start();
        if (!action->IsDropped()) action->Process(FrameLoop::Current().Clock().Delta);
        if (action->IsDropped()) continue;

        if (action->Stage == TutorialActionStage::Finished) {
            OnFinish(*action);
            isDone = false;
        } else if (action->Stage == TutorialActionStage::Failed) {
            OnFail(*action);
        } else if (action->ShouldSkip()) {
            isDone = true;
        }
    }
    return isDone;
}

// ---- steps

const TutorialGraph& TutorialRunner::GraphOf(const TutorialInfo& info) {
    if (!_graphs.contains(&info)) _graphs.emplace(&info, TutorialGraph::ConstructGraph(info));
    return _graphs.at(&info);
}

void TutorialRunner::Activate(const TutorialStep& step, const TutorialInfo& info) {
    std::shared_ptr<TutorialAction> action = step.Action->Copy();
    action->Init(_container, *this, _helper, info);
    _actions.push_back(std::move(action));
}

void TutorialRunner::ActivateStep(const TutorialStep& step, const TutorialInfo& info) {
    Activate(step, info);
    for (const TutorialStep* side : step.PreconditionSteps) Activate(*side, info);
}

void TutorialRunner::ActivatePreconditions(const TutorialGraph& graph) {
    for (const TutorialStep* step : graph.Preconditions) Activate(*step, *graph.Tutorial);
}

void TutorialRunner::ActivateRoot(const TutorialGraph& graph) {
    ActivateStep(*graph.RootStep, *graph.Tutorial);
    OnStepReached(*graph.RootStep, *graph.Tutorial);
    _helper.Log(Format("Tutorial {0} started", graph.Tutorial->ID), TutorialLogLevel::Stage);
}

void TutorialRunner::FollowLinks(TutorialAction& action, std::vector<const TutorialStep*> TutorialStep::* links) {
    const TutorialInfo& info = *action.ParentInfo;
    const TutorialStep& step = GraphOf(info).Steps.at(action.GUID);
    std::erase_if(_actions, [&action](const auto& active) { return active.get() == &action; });
    if (step.TransitionType == TransitionType::Precondition) return;

    for (const TutorialStep* next : step.*links) {
        ActivateStep(*next, info);
        OnStepReached(*next, info);
    }
    if (std::ranges::count(_actions, &info, &TutorialAction::ParentInfo) == 0) FinishTutorial(info);
}

TutorialRunner::Actions TutorialRunner::DropActions(FunctionRef<bool(const TutorialAction&)> fits) {
    Actions dropped;
    for (size_t i = _actions.size(); i-- > 0;) {
        if (!fits(*_actions[i])) continue;
        dropped.push_back(_actions[i]);
        _actions.erase(_actions.begin() + i);
        dropped.back()->Drop();
    }
    return dropped;
}

void TutorialRunner::ReleaseOthers(TutorialAction& action) {
    auto isOther = [&action](const TutorialAction& other) {
        return other.ParentInfo == action.ParentInfo && &other != &action;
    };
    for (const auto& other : DropActions(isOther)) other->Release();
}

// ---- tutorials

void TutorialRunner::AddEntry(const TutorialInfo& info) {
    auto entry = std::make_shared<TutorialEntryData>();
    entry->TutorialID = info.ID;
    entry->UserData.emplace();
    _save.Data->TutorialEntries.push_back(std::move(entry));
    _state.IsDirty = true;
}

void TutorialRunner::RemoveEntries(std::string_view id) {
    std::erase_if(_save.Data->TutorialEntries, [id](const auto& entry) { return entry && entry->TutorialID == id; });
    _state.IsDirty = true;
}

void TutorialRunner::RemoveActive(const TutorialInfo& info) {
    auto first = std::ranges::find(_activeTutorials, &info);
    if (first != _activeTutorials.end()) _activeTutorials.erase(first);
}

void TutorialRunner::LogFinished(const TutorialInfo& info) const {
    _helper.Log(Format("Tutorial {0} finished", info.ID), TutorialLogLevel::Stage);
}

}  // namespace game
