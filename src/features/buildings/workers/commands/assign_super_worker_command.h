#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class SuperWorkerTaskStarter;

// Starts a super worker's task.
struct AssignSuperWorkerCommand {
    EntityPtr Target;
    EntityPtr SuperWorker;
    RECORD(AssignSuperWorkerCommand, Target, SuperWorker)
};

class AssignSuperWorkerCommandHandler final : public ICommandHandler<AssignSuperWorkerCommand> {
public:
    explicit AssignSuperWorkerCommandHandler(SuperWorkerTaskStarter& starter) : _starter(starter) {}

    engine::Task<> Process(AssignSuperWorkerCommand& command, const CommandContext&) override;

private:
    SuperWorkerTaskStarter& _starter;
};

}  // namespace game
