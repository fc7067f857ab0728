#pragma once

#include <string_view>

#include "board/merging/merge.h"
#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IAddedResourcesUIManager;
class ICommandsProcessor;
class IEventRouter;
class IHudCounters;
class IUIAnimationsManager;
class MergeRewards;

// The currencies, besides experience, that merged items pay. Undoing the merge takes the same ones back.
bool IsPaidByItems(std::string_view currencyId);

// Pays what an item gives when it is merged or activated, and shows how that flies to the HUD.
class EntityRewards final : public IConfigRequester, public engine::IDisposable {
public:
    EntityRewards(GameState& state, ICommandsProcessor& commands, MergeRewards& mergeRewards, IEventRouter& events,
                  engine::Lazy<IHudCounters> counters, engine::Lazy<IUIAnimationsManager> flights,
                  engine::Lazy<IAddedResourcesUIManager> bubbles)
        : _state(state),
          _commands(commands),
          _mergeRewards(mergeRewards),
          _events(events),
          _counters(counters),
          _flights(flights),
          _bubbles(bubbles) {}

    // Also subscribes to the events.
    void LoadConfigs() override;
    void Dispose() override { _subscriptions.Dispose(); }

private:
    Merge::TakeBack OnMerge(const Entities& created);
    void OnActivated(const EntityPtr& entity);
    void HoldCounters(const RewardEntries& rewards);
    void SendToCounters(const RewardEntries& rewards, const EntityPtr& source);

    GameState& _state;
    ICommandsProcessor& _commands;
    MergeRewards& _mergeRewards;
    IEventRouter& _events;
    engine::Lazy<IHudCounters> _counters;
    engine::Lazy<IUIAnimationsManager> _flights;
    engine::Lazy<IAddedResourcesUIManager> _bubbles;
    DisposableCollection _subscriptions;
};

}  // namespace game
