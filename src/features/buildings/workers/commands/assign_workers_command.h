#pragma once

#include <memory>
#include <vector>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsDataProvider;
class GameState;
struct Worker;

// Lets workers run an entity's timer.
struct AssignWorkersCommand {
    EntityPtr Entity;
    std::vector<std::shared_ptr<Worker>> Workers;
    bool SpawnWorkerView = false;
    RECORD(AssignWorkersCommand, Entity, Workers, SpawnWorkerView)
};

class AssignWorkersCommandHandler final : public ICommandHandler<AssignWorkersCommand> {
public:
    AssignWorkersCommandHandler(GameState& state, AnalyticsDataProvider& analyticsData)
        : _state(state), _analyticsData(analyticsData) {}

    engine::Task<> Process(AssignWorkersCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    AnalyticsDataProvider& _analyticsData;
};

}  // namespace game
