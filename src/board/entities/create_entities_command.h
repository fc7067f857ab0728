#pragma once

#include <deque>
#include <optional>
#include <string>

#include "board/entities/create_entities_behaviour.h"
#include "engine/math/vector.h"
#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"
#include "map/positioning_utility.h"
#include "services/analytics/reward_source_data.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_spawn_methods.h"

namespace game {

class AnalyticsService;
class GameState;
class IConfigManager;
class IEntityCreator;
class IEntityMap;
class IErrorHandlerService;
class IEventProvider;

// Creates an entity for each unit of the rewards, on the cells that TryPlaceReward has reserved. One of the two
// positions must be set.
struct CreateEntitiesCommand {
    RewardEntries Rewards;
    std::deque<ReservePositioning> ReservePlacements;
    std::optional<engine::Vector2Int> Position = {};
    std::optional<engine::Vector2> WorldPosition = {};
    game::RewardSourceData RewardSourceData = {};
    CreateEntitiesBehaviour AnimationBehaviour = CreateEntitiesBehaviour::FlyToPosition;
    float Delay = 0;  // until they leave their source; an entity that takes the source's place waits twice as long
    // On a full board they may land outside the screen, so the camera follows them. Switch this off when they appear
    // next to what the player is doing.
    bool IsFollowed = true;

    std::string FailureContext() const;

    RECORD(CreateEntitiesCommand, Rewards, Position, WorldPosition, AnimationBehaviour, RewardSourceData,
           ReservePlacements, Delay)
};

class CreateEntitiesCommandHandler final : public ICommandHandler<CreateEntitiesCommand> {
public:
    CreateEntitiesCommandHandler(IEntityMap& map, IEntityCreator& creator, IConfigManager& configs, GameState& state,
                                 IEventProvider& events, AnalyticsService& analytics, IErrorHandlerService& errors)
        : _map(map),
          _creator(creator),
          _configs(configs),
          _state(state),
          _events(events),
          _analytics(analytics),
          _errors(errors) {}

    engine::Task<> Process(CreateEntitiesCommand& command, const CommandContext&) override;

private:
    engine::Vector2 OriginOf(const CreateEntitiesCommand& command) const;
    void ThrowIfTaken(const ReservePositioning& place, CreateEntitiesBehaviour behaviour, const Entities& created);
    ViewSpawnMethod SpawnMethodOf(CreateEntitiesBehaviour behaviour, engine::Vector2 origin, engine::Vector2Int cell,
                                  float delay) const;
    EntityPtr Create(const ReservePositioning& place, CreateEntitiesBehaviour behaviour, engine::Vector2 origin,
                     float delay);
    void Report(const RewardEntry& entry, RewardSourceData& source);

    IEntityMap& _map;
    IEntityCreator& _creator;
    const IConfigManager& _configs;
    GameState& _state;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    IErrorHandlerService& _errors;
};

}  // namespace game
