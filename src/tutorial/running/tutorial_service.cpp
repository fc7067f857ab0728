/*
 * Keeps the running tutorials in step with their entries in the save. A start adds an entry and
 * activates the root step. As the base class follows links, OnStepReached rewrites the stages in
 * that entry, and RestoreTutorial later activates steps from them. FinishTutorial replaces the
 * entry with an id in FinishedTutorials and triggers an event. The settings must be set before a
 * tutorial is started by its info or restored, because both read them.
 */
#include "tutorial/running/tutorial_service.h"

#include <algorithm>
#include <ranges>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/ui_events.h"
#include "save/sections/tutorial_data.h"
#include "simulation/game_state.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game {

using namespace engine;

// An unknown id, or a call before the settings are set, becomes null, which the other overload
// logs.
void TutorialService::StartTutorial(std::string_view id) { StartTutorial(_settings ? _settings->Find(id) : nullptr); }

void TutorialService::StartTutorial(const TutorialInfo* info) {
    if (!info) return LogError("Can't start tutorial: info is null");
    if (!_settings->TutorialEnabled && !info->AlwaysEnabled) return;
    // An entry means that the tutorial runs or waits to be restored, so a second start is refused,
    // as it is for a finished one.
    if (_save.Data->FindEntry(info->ID))
        return LogError(Format("Can't start tutorial: tutorial with id {0} already in process", info->ID));
    if (IsFinished(info->ID))
        return LogError(Format("Can't start tutorial: tutorial with id {0} already finished", info->ID));

    const TutorialGraph& graph = GraphOf(*info);
    _activeTutorials.push_back(info);
    // The entry must exist before the root is activated, because OnStepReached stores no stage
    // without one.
    AddEntry(*info);
    ActivatePreconditions(graph);
    ActivateRoot(graph);
}

void TutorialService::RestoreTutorial(TutorialEntryData& entry) {
    const TutorialInfo* info = _settings->Find(entry.TutorialID);
    if (!info) return LogError("Can't restore tutorial with id " + entry.TutorialID);
    _activeTutorials.push_back(info);
    const TutorialGraph& graph = GraphOf(*info);
    // A lesson that was still waiting for its turn hasn't been seen, so it doesn't count as completed.
    const bool hasBegun = entry.ActiveStages != std::vector{graph.RootStep->Action->StageID};
    // Only a list holding exactly the root's stage counts as not begun. With the root stage "a",
    // {"a"} goes on, while {"b"} or {"a", "b"} finishes here.
    if (info->CompleteOnRestart && hasBegun) return FinishTutorial(*info);
    if (!ForgetUnknownStages(entry, graph)) return FinishTutorial(*info);
    entry.RuntimeData = nullptr;
    ActivatePreconditions(graph);
    // ForgetUnknownStages has erased the stages without a step, so the pointer can be
    // dereferenced.
    for (const std::string& stage : entry.ActiveStages) ActivateStep(*graph.StepOfStage(stage), *info);
}

// A new version of the game may have changed the tutorial since it was saved.
bool TutorialService::ForgetUnknownStages(TutorialEntryData& entry, const TutorialGraph& graph) {
    size_t forgotten = std::erase_if(entry.ActiveStages, [&](const std::string& stage) {
        if (graph.StepOfStage(stage)) return false;
        LogError(Format("The tutorial {0} has no stage {1} any more, and goes on without it", entry.TutorialID, stage));
        return true;
    });
    if (forgotten > 0) _state.IsDirty = true;
    // If "b" is unknown, {"a", "b"} shrinks to {"a"} and gives true, while {"b"} ends up empty and
    // gives false, which makes the caller finish the tutorial.
    return forgotten == 0 || !entry.ActiveStages.empty();
}

// The save holds the latest checkpoint of each branch that runs.
void TutorialService::OnStepReached(const TutorialStep& step, const TutorialInfo& info) {
    const std::string& stage = step.Action->StageID;
    TutorialEntryData* entry = _save.Data->FindEntry(info.ID);
    if (stage.empty() || !entry) return;
    // Only this branch's passed stages go: with "a" before "b", reaching "b" turns {"a", "c"} into
    // {"c", "b"}.
    for (const std::string& passed : step.PreviousStages()) std::erase(entry->ActiveStages, passed);
    if (std::ranges::count(entry->ActiveStages, stage) > 0) return;
    entry->ActiveStages.push_back(stage);
    _state.IsDirty = true;
}

void TutorialService::FinishTutorial(const TutorialInfo& info) {
    RemoveActive(info);
    RemoveEntries(info.ID);
    _save.Data->FinishedTutorials.push_back(info.ID);
    if (_mainTutorial == &info) _mainTutorial = nullptr;
    // Triggered after the save data is updated, so that a listener already finds the tutorial
    // finished and no longer active.
    _events.Trigger<TutorialFinishedEvent>(info);
    LogFinished(info);
}

// Also works on a tutorial that isn't running: its entry and its finished mark go, so it can start
// again. No finish event is triggered.
void TutorialService::ResetTutorial(std::string_view id) {
    if (const TutorialInfo* info = FindActive(id)) {
        RemoveActive(*info);
        DropActions([info](const TutorialAction& action) { return action.ParentInfo == info; });
        if (_mainTutorial == info) _mainTutorial = nullptr;
    }
    RemoveEntries(id);
    std::erase(_save.Data->FinishedTutorials, std::string(id));
}

void TutorialService::ClearTutorials() {
    Actions actions = DropActions([](const TutorialAction&) { return true; });
    // DropActions gives the newest first, so the reversed view releases them in the order in which
    // they began.
    for (const auto& action : actions | std::views::reverse) action->Release();
    _activeTutorials.clear();
    _mainTutorial = nullptr;
}

bool TutorialService::HasTutorialStarted(std::string_view id) const {
    return _save.Data->FindEntry(id) || IsFinished(id);
}

bool TutorialService::IsFinished(std::string_view id) const {
    return std::ranges::count(_save.Data->FinishedTutorials, id) > 0;
}

void TutorialService::SetMainTutorial(const TutorialInfo* mainTutorial) {
    _mainTutorial = mainTutorial;
    // Each newly set main tutorial has to wait for the queue again, see IsHeld.
    IsAutoQueuePlayed = false;
}

bool TutorialService::IsAnswering() const { return Helper().IsAnswering(); }

bool TutorialService::IsHeld(const TutorialInfo& info) const {
    return &info == _mainTutorial && !IsAutoQueuePlayed && IsTutorialProcessed;
}

void TutorialService::TryProcessTutorials() {
    if (_state.IsInitialized) ProcessTutorials();
}

}  // namespace game
