#pragma once

#include "engine/collections/function_ref.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class EntityChainService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ObsoleteEntitiesService;
struct GameEntityConfig;

struct ObsoleteHandlerServices {
    ObsoleteEntitiesService& Obsolete;
    GameState& State;
    const EntityChainService& Chains;
    const IConfigManager& Configs;
    IEventRouter& Events;
    ICommandsProcessor& Commands;
};

// Knows when the entities of one feature become obsolete.
class EntityObsoleteHandler {
public:
    explicit EntityObsoleteHandler(const ObsoleteHandlerServices& services) : _services(services) {}
    virtual ~EntityObsoleteHandler() = default;

    virtual void Initialize() = 0;

protected:
    using Filter = engine::FunctionRef<bool(const GameEntityConfig&)>;

    // Marks each entity that the filter accepts and that isn't marked yet.
    void MarkObsolete(const Entities& candidates, Filter accepts) const;
    // Replaces obsolete rewards in all reward objects of the map.
    void ReplaceWaitingRewards(Filter accepts) const;

    const ObsoleteHandlerServices& _services;
    DisposableCollection _subscriptions;
};

}  // namespace game
