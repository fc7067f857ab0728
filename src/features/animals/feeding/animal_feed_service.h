#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnimalsFeedDataProvider;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class IFeedBubbles;
class IUIAnimationsManager;
class IWallet;
struct AnimalFeedConfig;

// As many animals are hungry as the player has food for. After a number of feedings he gets a reward.
class AnimalFeedService final : public engine::Tracked {
public:
    AnimalFeedService(const IConfigManager& configs, const GameState& state, IWallet& wallet,
                      ICommandsProcessor& commands, IEventRouter& events, const AnimalsFeedDataProvider& feed,
                      IFeedBubbles& bubbles, engine::Lazy<IUIAnimationsManager> flights)
        : _configs(configs),
          _state(state),
          _wallet(wallet),
          _commands(commands),
          _events(events),
          _feed(feed),
          _bubbles(bubbles),
          _flights(flights) {
        Subscribe();
    }

    // The hungry animals, in the order in which they were chosen. Not saved.
    Entities ActiveAnimals;

    void LoadConfigs();
    const AnimalFeedConfig& ActiveFeedConfig() const { return *_activeFeedConfig; }

    bool IsHungry(const EntityPtr& animal) const;
    void FeedAnimal(EntityPtr animal);
    // Pays one reward; false when none is due.
    bool GetReward();

    void UpdateAnimals();
    void Clear();

private:
    void Subscribe();

    const IConfigManager& _configs;
    const GameState& _state;
    IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    const AnimalsFeedDataProvider& _feed;
    IFeedBubbles& _bubbles;
    engine::Lazy<IUIAnimationsManager> _flights;
    const AnimalFeedConfig* _activeFeedConfig = nullptr;
    EntityPtr _lastFed;
    DisposableCollection _subscriptions;
};

}  // namespace game
