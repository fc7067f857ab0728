/*
 * Commands that change the saved record of one offer, with their handlers. OffersService moves its
 * offers from status to status with the first.
 */
#pragma once

#include <memory>

#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "save/sections/offers_data.h"

namespace game {

struct CommandContext;

// Sets the status without any checks: the rules are in the status machine.
struct SetOfferStatusCommand {
    // Shared, so the record outlives its removal from the list of active offers while a command
    // holds it.
    std::shared_ptr<BaseOfferData> Data;
    OfferStatus Status = OfferStatus::None;

    RECORD(SetOfferStatusCommand, Data, Status)
};

class SetOfferStatusCommandHandler final : public ICommandHandler<SetOfferStatusCommand> {
public:
    engine::Task<> Process(SetOfferStatusCommand& command, const CommandContext&) override;
};

// Records that the player has seen the offer. The flag decides whether a one-time offer is shown
// or counts as declined at a restart.
struct SetOfferShowedCommand {
    std::shared_ptr<BaseOfferData> Data;

    RECORD(SetOfferShowedCommand, Data)
};

class SetOfferShowedCommandHandler final : public ICommandHandler<SetOfferShowedCommand> {
public:
    engine::Task<> Process(SetOfferShowedCommand& command, const CommandContext&) override;
};

}  // namespace game
