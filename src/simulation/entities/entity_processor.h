/*
 * Offers creation and destruction of board entities as two chains of calls, each with one reusable
 * helper object and one state. The public methods fill the helper and return it, and the helper's
 * last call comes back to a private method that does the work. The two states are separate, so
 * destroying an entity while another is being built isn't logged as an unfinished chain.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "simulation/entities/entity_builder.h"

namespace game {

class AnalyticsService;
class GameState;
class IEntityCreator;
class IEntityMap;
class IErrorHandlerService;
class IObsoleteEntitiesService;
class ObstructedEntitiesDataProvider;

// How far the present chain of calls has come. This is only used to log a chain that wasn't finished.
enum class ProcessorState { Idle, Building, Processing };
ENUM_NAMES(ProcessorState, Idle, Building, Processing)

class EntityProcessor final : public IEntityProcessor {
public:
    EntityProcessor(IEntityCreator& creator, GameState& state, IEntityMap& map,
                    ObstructedEntitiesDataProvider& obstructed, engine::Lazy<IObsoleteEntitiesService> obsolete,
                    engine::Lazy<AnalyticsService> analytics, engine::Lazy<IErrorHandlerService> errors)
        : _creator(creator),
          _state(state),
          _map(map),
          _obstructed(obstructed),
          _obsolete(obsolete),
          _analytics(analytics),
          _errors(errors) {}

    IEntityBuilder& Create(std::string_view id, int x, int y) override;
    IEntityDestroyer& Destroy(EntityPtr entity) override;
    void UpdateComponents(GameEntity& entity) override;

private:
    // The helpers need access to BuildEntity and DestroyEntity, which are private so that other
    // code has to go through a chain.
    friend class EntityBuilder;
    friend class EntityDestroyer;

    // The parameter is a copy, because a listener may start the next chain meanwhile.
    EntityPtr BuildEntity(EntityCreation creation);
    void DestroyEntity(EntityDestruction destruction);

    void ExpectBuilder(ProcessorState expected) const;
    void ExpectDestroyer(ProcessorState expected) const;
    void ThrowIfOriginIsTaken(const EntityCreation& creation) const;
    bool IsObstructed(const GameEntity& entity) const;

    IEntityCreator& _creator;
    GameState& _state;
    IEntityMap& _map;
    ObstructedEntitiesDataProvider& _obstructed;
    engine::Lazy<IObsoleteEntitiesService> _obsolete;
    engine::Lazy<AnalyticsService> _analytics;
    engine::Lazy<IErrorHandlerService> _errors;

    // The helpers receive *this while the processor is still under construction, which works
    // because they only store the reference. A copy of the processor would have helpers that still
    // refer to the first one, so pass it by reference.
    EntityBuilder _builder{*this};
    EntityDestroyer _destroyer{*this};
    ProcessorState _builderState = ProcessorState::Idle;
    ProcessorState _destroyerState = ProcessorState::Idle;
};

}  // namespace game
