/*
 * Writes both arguments of the command to the log and ends; it never waits, so its work is a
 * single step.
 */
#include "framework/commands/template_command.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::TemplateCommand)

namespace game {

using namespace engine;

Task<> TemplateCommandHandler::Process(TemplateCommand& command, const CommandContext&) {
    LogInfo(Format("Executing command with 1={0}, 2={1}", command.SomeArg1, command.SomeArg2));
    co_return;
}

}  // namespace game
