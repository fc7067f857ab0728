#pragma once

#include <memory>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsDataProvider;
class GameState;
class SuperWorkerTaskStarter;
struct Worker;

// For a source that needs several workers: a normal worker and a super worker work together.
struct AssignWorkerAndSuperWorkerCommand {
    EntityPtr Target;
    EntityPtr SuperWorker;
    std::shared_ptr<game::Worker> Worker;
    RECORD(AssignWorkerAndSuperWorkerCommand, Target, SuperWorker, Worker)
};

class AssignWorkerAndSuperWorkerCommandHandler final : public ICommandHandler<AssignWorkerAndSuperWorkerCommand> {
public:
    AssignWorkerAndSuperWorkerCommandHandler(GameState& state, SuperWorkerTaskStarter& starter,
                                             AnalyticsDataProvider& analyticsData)
        : _state(state), _starter(starter), _analyticsData(analyticsData) {}

    engine::Task<> Process(AssignWorkerAndSuperWorkerCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    SuperWorkerTaskStarter& _starter;
    AnalyticsDataProvider& _analyticsData;
};

}  // namespace game
