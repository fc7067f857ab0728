#pragma once

#include <string>

#include "engine/collections/function_ref.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class Area;
class IEventRouter;
class Quest;
class TutorialInfo;
class TutorialService;

// Starts the map's tutorials whose triggers fit what happens in the game.
class TutorialTriggerListener {
public:
    TutorialTriggerListener(TutorialService& tutorials, IEventRouter& events)
        : _tutorials(tutorials), _events(events) {}

    // Called once a run, during the first load. Events before that start no tutorial.
    void Initialize();

private:
    void ForEachTutorial(engine::FunctionRef<void(const TutorialInfo&)> visit) const;
    template <class Trigger, class Value>
    void StartThoseWith(Value Trigger::* member, const Value& value);
    void OnAreaUnlocked(const Area& area);
    void OnQuestChanged(const Quest& quest);
    void OnAviaryBroken(const std::string& aviaryId);

    TutorialService& _tutorials;
    IEventRouter& _events;
    DisposableCollection _subscriptions;
};

}  // namespace game
