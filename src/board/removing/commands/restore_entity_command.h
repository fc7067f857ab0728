#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IEntityMap;

// Puts a removed entity back onto its cell, or the nearest empty one.
struct RestoreEntityCommand {
    // Call this before the entity is removed, because that ends its timer.
    static RestoreEntityCommand For(const EntityPtr& entity, const GameState& state);

    EntityPtr Entity;
    float TimeLeft = 0;
    bool IsFinished = false;
    bool HadPlainTimer = false;  // a timer without workers continues; workers have left, and must be sent again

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
