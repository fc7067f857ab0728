/*
 * Carries out the two booster commands by calling the booster that each one holds, the first
 * without a target and the second on the command's entity. Neither handler waits for anything;
 * co_return just completes the task. Booster and target must not be null.
 */
#include "simulation/boosters/booster_commands.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::UseGeneralBoosterCommand)
DEFINE_RECORD(game::UseEntityBoosterCommand)

namespace game {

engine::Task<> UseGeneralBoosterCommandHandler::Process(UseGeneralBoosterCommand& command, const CommandContext&) {
    command.Booster->Use();
    co_return;
}

engine::Task<> UseEntityBoosterCommandHandler::Process(UseEntityBoosterCommand& command, const CommandContext&) {
    command.Booster->UseOn(*command.TargetEntity);
    co_return;
}

}  // namespace game
