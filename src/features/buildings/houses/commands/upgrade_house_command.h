#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class IEntityProcessor;
class IEventProvider;
struct CommandContext;

// Uses up an item to raise the house's rating. That may raise its rank several times. Fails for an item that the house
// doesn't accept.
struct UpgradeHouseCommand {
    EntityPtr PartEntity;
    EntityPtr HouseEntity;
    RECORD(UpgradeHouseCommand, PartEntity, HouseEntity)
};

class UpgradeHouseCommandHandler final : public ICommandHandler<UpgradeHouseCommand> {
public:
    UpgradeHouseCommandHandler(GameState& state, IEntityProcessor& entities, IEventProvider& events,
                               AnalyticsService& analytics)
        : _state(state), _entities(entities), _events(events), _analytics(analytics) {}

    engine::Task<> Process(UpgradeHouseCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
