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

// A quest that the player has been given. Its class (see kinds/) decides what counts, and where the player is led. Its
// processor gives, pays and removes it. The object lives until the player leaves the map, its Data in the save.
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

    // Starts to count. A quest whose goal has been reached already is completed in this call.
    void Initialize();
    // Stops counting.
    void OnRemove() { Dispose(); }
    void AddProgress(int amount);
    // Does nothing once the quest is finished.
    void RemoveProgress(int amount);
    // Shows the player where he can go on with the quest.
    void FindTarget() const;
    QuestLead Lead() const;
    // The text's key that the quest's window shows while this lead is the next step.
    virtual std::string TextFor(const QuestLead& lead) const;

protected:
    virtual void SetTarget();
    virtual void Subscribe() = 0;
    // Whether things of this kind help with the quest. If the player has none, he is led to a way to get one.
    virtual bool IsAbout(const GameEntityConfig&) const { return false; }
    // Leads to something on the board that helps. If it can't be reached, Lead() looks for another way.
    virtual QuestLead AtHand() const;
    virtual void Dispose() { _subscriptions.Dispose(); }

    template <class Event, class Handler>
    void Listen(Handler handler) {
        Context.Events.Get<Event>().Subscribe(std::move(handler)).AddTo(_subscriptions);
    }
    // Counts merges by what they have created. Undoing a merge takes its count back.
    void ListenToMerges(std::function<int(const Entities&)> count);

    QuestContext& Context;

private:
    DisposableCollection _subscriptions;
};

using QuestPtr = std::shared_ptr<Quest>;
using QuestList = std::vector<QuestPtr>;

// A quest whose progress no event reports. It is asked regularly.
class IManualUpdatableQuest {
public:
    virtual void UpdateProgress() = 0;

protected:
    ~IManualUpdatableQuest() = default;
};

// A quest about one item. Its window shows the item's merge chain.
class IHasChainQuest {
public:
    virtual const std::string& EntityID() const = 0;

protected:
    ~IHasChainQuest() = default;
};

// The progress as a share from 0 to 1; 0 without a target.
inline float ProgressRatio(int progress, int target) {
    return target > 0 ? static_cast<float>(progress) / static_cast<float>(target) : 0;
}

}  // namespace game
