/*
 * Each handler writes one field of the record that its command points to, and doesn't wait for
 * anything.
 */
#include "liveops/framework/machine/status_commands.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::SetLiveOpsStatusCommand)
DEFINE_RECORD(game::MarkLiveOpsForLastChanceCommand)

namespace game {

using namespace engine;

Task<> SetLiveOpsStatusCommandHandler::Process(SetLiveOpsStatusCommand& command, const CommandContext&) {
    // The command shares the record with its sender, so the change shows wherever that record is
    // held.
    command.Data->Status = command.Status;
    co_return;
}

Task<> MarkLiveOpsForLastChanceCommandHandler::Process(MarkLiveOpsForLastChanceCommand& command,
                                                       const CommandContext&) {
    command.Data->ShouldPlayLastChance = true;
    co_return;
}

}  // namespace game
