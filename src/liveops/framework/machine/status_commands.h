/*
 * Commands that change a live op's saved record, with their handlers. Each holds the record by
 * shared pointer, which keeps it alive until the command is gone.
 */
#pragma once

#include <memory>

#include "framework/commands/i_command_handler.h"
#include "save/sections/live_ops_data.h"

namespace game {

// Sets the status without any checks: the rules are in the status machine.
struct SetLiveOpsStatusCommand {
    std::shared_ptr<BaseLiveOpsData> Data;
    // A sender that leaves this out resets the record to None.
    LiveOpsStatus Status = LiveOpsStatus::None;
    RECORD(SetLiveOpsStatusCommand, Data, Status)
};

class SetLiveOpsStatusCommandHandler final : public ICommandHandler<SetLiveOpsStatusCommand> {
public:
    engine::Task<> Process(SetLiveOpsStatusCommand& command, const CommandContext&) override;
};

// Only raises a flag in the record; the status stays as it is.
struct MarkLiveOpsForLastChanceCommand {
    std::shared_ptr<BaseLiveOpsData> Data;
    RECORD(MarkLiveOpsForLastChanceCommand, Data)
};

class MarkLiveOpsForLastChanceCommandHandler final : public ICommandHandler<MarkLiveOpsForLastChanceCommand> {
public:
    engine::Task<> Process(MarkLiveOpsForLastChanceCommand& command, const CommandContext&) override;
};

}  // namespace game
