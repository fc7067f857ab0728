/*
 * Writes the rating state into the saved section. The handlers change it in place and finish
 * without waiting for anything.
 */
#include "services/rate_us/rate_us_commands.h"

#include "engine/device/device.h"
#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/sections/rate_us_data.h"

DEFINE_RECORD(game::ResetRateUsStateCommand)
DEFINE_RECORD(game::SetRateUsCooldownStateCommand)
DEFINE_RECORD(game::SetRateUsRatedStateCommand)

namespace game {

using namespace engine;

Task<> ResetRateUsStateCommandHandler::Process(ResetRateUsStateCommand&, const CommandContext&) {
    // The end date and the version may stay, because RateUsService reads them only in the Cooldown
    // and Rated states.
    _section.Data->Status = RateUsStatus::None;
    co_return;
}

Task<> SetRateUsCooldownCommandHandler::Process(SetRateUsCooldownStateCommand& command, const CommandContext&) {
    _section.Data->Status = RateUsStatus::Cooldown;
    _section.Data->EndCooldownDate = command.EndCooldown;
    co_return;
}

Task<> SetRateUsRatedStateCommandHandler::Process(SetRateUsRatedStateCommand&, const CommandContext&) {
    _section.Data->Status = RateUsStatus::Rated;
    // RateUsService compares this with the running version to decide whether an iOS player may be
    // asked again.
    _section.Data->LastRatedVersion = Device::kApplicationVersion;
    co_return;
}

}  // namespace game
