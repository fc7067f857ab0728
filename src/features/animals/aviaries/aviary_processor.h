#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ICommandsProcessor;
class IEntityProcessor;
class IEventProvider;
class IHudCounters;
class IUIAnimationsManager;
class ProducingHelper;

// Collects what an aviary has made, with its income, and starts the next round.
class AviaryProcessor final : public IProducingProcessor {
public:
    AviaryProcessor(ProducingHelper& helper, ICommandsProcessor& commands, IEntityProcessor& entities,
                    IEventProvider& events, engine::Lazy<IHudCounters> counters,
                    engine::Lazy<IUIAnimationsManager> flights)
        : _helper(helper),
          _commands(commands),
          _entities(entities),
          _events(events),
          _counters(counters),
          _flights(flights) {}

    // Fails: collecting is what starts an aviary.
    engine::Task<> ProcessStart(EntityPtr entity) override;
    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    engine::Task<> StartNextRound(EntityPtr entity, int seconds);

    ProducingHelper& _helper;
    ICommandsProcessor& _commands;
    IEntityProcessor& _entities;
    IEventProvider& _events;
    engine::Lazy<IHudCounters> _counters;
    engine::Lazy<IUIAnimationsManager> _flights;
};

}  // namespace game
