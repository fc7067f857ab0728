#include "features/buildings/workers/commands/buy_extra_worker_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/sections/global_worker_data.h"
#include "simulation/time/i_time_service.h"

DEFINE_RECORD(game::BuyExtraWorkerCommand)

namespace game {

using namespace engine;

Task<> BuyExtraWorkerCommandHandler::Process(BuyExtraWorkerCommand& command, const CommandContext&) {
    _data.Data->AdditionalWorkerEndTime = _time.CurrentLocal() + TimeSpan::FromSeconds(command.Duration);
    co_return;
}

}  // namespace game
