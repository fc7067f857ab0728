#pragma once

#include <map>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_graph.h"

namespace game {

class GameState;
class TutorialDataProvider;

// The common base of TutorialService and TutorialFindService. It activates steps, runs their actions, and follows the
// links when they end.
class TutorialRunner : public ITutorialAwaiter {
public:
    using Actions = std::vector<std::shared_ptr<TutorialAction>>;

    TutorialRunner(engine::Container& container, TutorialHelper& helper, TutorialDataProvider& save, GameState& state)
        : _save(save), _state(state), _container(container), _helper(helper) {}
    virtual ~TutorialRunner() = default;

    // Both in the order in which they began.
    const std::vector<const TutorialInfo*>& ActiveTutorials() const { return _activeTutorials; }
    const Actions& ActiveTutorialActions() const { return _actions; }
    // Null when none of that id runs.
    const TutorialInfo* FindActive(std::string_view id) const;
    // Null if no step of the tutorial is running.
    std::shared_ptr<TutorialAction> LatestStepOf(const TutorialInfo& info) const;

    // Runs passes until no step has finished in one, so that a chain of short steps takes one frame.
    void ProcessTutorials();

    void OnFinish(TutorialAction& action) final { FollowLinks(action, &TutorialStep::NextSteps); }
    void OnFail(TutorialAction& action) final { FollowLinks(action, &TutorialStep::FailSteps); }
    void ReleaseOthers(TutorialAction& action) final;

protected:
    // Whether the steps of this tutorial must wait for now.
    virtual bool IsHeld(const TutorialInfo&) const { return false; }
    // Called when a step is reached by a link or by the start.
    virtual void OnStepReached(const TutorialStep&, const TutorialInfo&) {}
    // Its last step has ended.
    virtual void FinishTutorial(const TutorialInfo& info) = 0;

    const TutorialHelper& Helper() const { return _helper; }
    const TutorialGraph& GraphOf(const TutorialInfo& info);
    void ActivatePreconditions(const TutorialGraph& graph);
    // Activates a step together with its side steps.
    void ActivateStep(const TutorialStep& step, const TutorialInfo& info);
    void ActivateRoot(const TutorialGraph& graph);
    // Removes the actions that fit from the list and returns them, the newest first.
    Actions DropActions(engine::FunctionRef<bool(const TutorialAction&)> fits);

    // Both mark the game as changed, so that it is saved.
    void AddEntry(const TutorialInfo& info);
    void RemoveEntries(std::string_view id);
    void RemoveActive(const TutorialInfo& info);
    void LogFinished(const TutorialInfo& info) const;

    TutorialDataProvider& _save;
    GameState& _state;
    std::vector<const TutorialInfo*> _activeTutorials;

private:
    // Makes one pass. Returns true if the frame needs no further one.
    bool ProcessTutorialsCycle();
    void Activate(const TutorialStep& step, const TutorialInfo& info);
    void FollowLinks(TutorialAction& action, std::vector<const TutorialStep*> TutorialStep::* links);

    engine::Container& _container;
    TutorialHelper& _helper;
    Actions _actions;
    std::map<const TutorialInfo*, TutorialGraph> _graphs;
};

}  // namespace game
