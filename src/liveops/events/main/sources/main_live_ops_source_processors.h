#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class GameState;
class ICommandsProcessor;
class IEventProvider;
class ProducingHelper;

// The sources of a main event need no worker. This is what the three kinds share.
class MainLiveOpsSourceProcessor : public IProducingProcessor {
public:
    MainLiveOpsSourceProcessor(ICommandsProcessor& commands, IEventProvider& events, ProducingHelper& helper,
                               GameState& state)
        : _commands(commands), _events(events), _helper(helper), _state(state) {}

    bool CanStart(const GameEntity& entity) const override;
    // Takes the price, and has the rewards ready at once.
    engine::Task<> ProcessStart(EntityPtr entity) override;

protected:
    engine::Task<> DrawRewards(EntityPtr entity);
    // The player may collect before the timer has run out. It must stop then, or it would finish the next level.
    void StopTimer(GameEntity& entity);

    ICommandsProcessor& _commands;
    IEventProvider& _events;
    ProducingHelper& _helper;

private:
    GameState& _state;
};

// A factory: gone after its last level.
class MainLiveOpsResourceSourceProcessor final : public MainLiveOpsSourceProcessor {
public:
    using MainLiveOpsSourceProcessor::MainLiveOpsSourceProcessor;
    engine::Task<> ProcessFinish(EntityPtr entity) override;
};

// A generator: starts over after its last level, until its lifetime ends.
class MainLiveOpsSourceGeneratorProcessor final : public MainLiveOpsSourceProcessor {
public:
    using MainLiveOpsSourceProcessor::MainLiveOpsSourceProcessor;
    engine::Task<> ProcessFinish(EntityPtr entity) override;
};

// The last item of the chain: it is harvested for free, with a rest between two harvests.
class MainLiveOpsCollectionSourceProcessor final : public MainLiveOpsSourceProcessor {
public:
    using MainLiveOpsSourceProcessor::MainLiveOpsSourceProcessor;
    engine::Task<> ProcessStart(EntityPtr entity) override { return DrawRewards(std::move(entity)); }
    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    engine::Task<> StartCooldown(EntityPtr entity);
};

}  // namespace game
