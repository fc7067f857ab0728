#pragma once

#include <memory>
#include <string>

#include "engine/math/vector.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameEntity;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEntityCreator;
class IEntityMap;
class IEventProvider;
struct CommandContext;
struct SuperWorkerTask;

// Ends a super worker's task, whose result is known. He returns with the time that he has left, or leaves a reward.
struct FinishSuperWorkerCommand {
    std::shared_ptr<SuperWorkerTask> Task;
    RECORD(FinishSuperWorkerCommand, Task)
};

class FinishSuperWorkerCommandHandler final : public ICommandHandler<FinishSuperWorkerCommand> {
public:
    FinishSuperWorkerCommandHandler(GameState& state, IEntityMap& map, IEntityCreator& creator, IConfigManager& configs,
                                    ICommandsProcessor& commands, IEventProvider& events, AnalyticsService& analytics)
        : _state(state),
          _map(map),
          _creator(creator),
          _configs(configs),
          _commands(commands),
          _events(events),
          _analytics(analytics) {}

    engine::Task<> Process(FinishSuperWorkerCommand& command, const CommandContext&) override;

private:
    void FinishTimer(const EntityPtr& target);
    void BringBack(const EntityPtr& superWorker, const GameEntity& target);
    void Retire(const EntityPtr& superWorker);
    engine::Task<> LeaveReward(std::string rewardId, engine::Vector2Int near);
    void ShowFlight(const EntityPtr& entity, engine::Vector2Int from);

    GameState& _state;
    IEntityMap& _map;
    IEntityCreator& _creator;
    IConfigManager& _configs;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
