#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IEntityMap;

// Puts a removed entity back: on its cell, or else the nearest empty one.
struct RestoreEntityCommand {
    // Made before the removal, which ends the entity's timer.
    static RestoreEntityCommand For(const EntityPtr& entity, const GameState& state);

    EntityPtr Entity;
    float TimeLeft = 0;
    bool IsFinished = false;
    bool HadPlainTimer = false;  // that runs on; workers have gone, and must be sent anew

    RECORD(RestoreEntityCommand, Entity, TimeLeft, IsFinished, HadPlainTimer)
};

class RestoreEntityCommandHandler final : public ICommandHandler<RestoreEntityCommand> {
public:
    RestoreEntityCommandHandler(GameState& state, IEntityMap& map, AnalyticsService& analytics)
        : _state(state), _map(map), _analytics(analytics) {}

    engine::Task<> Process(RestoreEntityCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityMap& _map;
    AnalyticsService& _analytics;
};

}  // namespace game
