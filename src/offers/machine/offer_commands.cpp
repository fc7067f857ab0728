/*
 * Both handlers write straight into the record that the command shares with the save, so Data must
 * be set.
 */
#include "offers/machine/offer_commands.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::SetOfferStatusCommand)
DEFINE_RECORD(game::SetOfferShowedCommand)

namespace game {

using namespace engine;

Task<> SetOfferStatusCommandHandler::Process(SetOfferStatusCommand& command, const CommandContext&) {
    BaseOfferData& record = *command.Data;
    // Logged before the assignment, while the record still holds the old status that the message
    // shows on the left.
    LogInfo(Format("Offer {0} status {1}->{2}. Exp date: {3:yyyy-MM-dd HH:mm:ss}", record.ID, record.Status,
                   command.Status, record.ExpirationDate));
    record.Status = command.Status;
    co_return;
}

Task<> SetOfferShowedCommandHandler::Process(SetOfferShowedCommand& command, const CommandContext&) {
    command.Data->Showed = true;
    co_return;
}

}  // namespace game
