#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/events/event.h"
#include "features/progression/quests/quest_context.h"
#include "features/progression/quests/ways/quest_lead.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/i_event_router.h"
#include "save/sections/quests_data.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
struct GameEntityConfig;
struct QuestConfig;

// A quest that the player has been given. Its kind (kinds/) says what counts and where to look for it; when it is
// given, paid and taken away is its processor's matter. It lives until the level is left, its Data in the save.
class Quest : public engine::Tracked, public std::enable_shared_from_this<Quest> {
public:
    explicit Quest(QuestContext& context) : Context(context) {}

    std::shared_ptr<QuestData> Data;
    const QuestConfig* Config = nullptr;
    int Target = 0;
    engine::Event<> ProgressChanged;

    int Progress() const { return Data->Progress; }
    bool IsFinished() const { return Data->Status == QuestStatus::Finished; }
    bool HasRewardWaiting() const { return IsFinished() && !Data->RewardReceived; }

    // Begins to count. A quest whose goal is met already completes in here.
    void Initialize();
    // Stops counting.
    void OnRemove() { Dispose(); }
    void AddProgress(int amount);
    // Only while it is in progress: a finished quest never opens again.
    void RemoveProgress(int amount);
    // Shows the player where it goes on.
    void FindTarget() const;
    QuestLead Lead() const;
    // The key of what its window says while that is its next step.
    virtual std::string TextFor(const QuestLead& lead) const;

protected:
    virtual void SetTarget();
    virtual void Subscribe() = 0;
    // Whether things of this kind serve it. For whoever has none, the way to one is found.
    virtual bool IsAbout(const GameEntityConfig&) const { return false; }
    // What is there already and serves it. Out of reach is as good as not there.
    virtual QuestLead AtHand() const;
    virtual void Dispose() { _subscriptions.Dispose(); }

    template <class Event, class Handler>
    void Listen(Handler handler) {
        Context.Events.Get<Event>().Subscribe(std::move(handler)).AddTo(_subscriptions);
    }
    // Counts merges by what they made; an undo takes the same back.
    void ListenToMerges(std::function<int(const Entities&)> count);

    QuestContext& Context;

private:
    DisposableCollection _subscriptions;
};

using QuestPtr = std::shared_ptr<Quest>;
using QuestList = std::vector<QuestPtr>;

// No event tells of its progress: it is asked.
class IManualUpdatableQuest {
public:
    virtual void UpdateProgress() = 0;

protected:
    ~IManualUpdatableQuest() = default;
};

// It is about one item, whose merge chain its window shows.
class IHasChainQuest {
public:
    virtual const std::string& EntityID() const = 0;

protected:
    ~IHasChainQuest() = default;
};

// How far a count has come, from 0 to 1. Without a target it is 0.
inline float ProgressRatio(int progress, int target) {
    return target > 0 ? static_cast<float>(progress) / static_cast<float>(target) : 0;
}

}  // namespace game
