/*
 * Erases each given id from both offer lists in the save; an id found in neither is skipped.
 */
#include "offers/commands/remove_offers_command.h"

#include <algorithm>

#include "engine/records/define.h"
#include "save/sections/offers_data.h"

DEFINE_RECORD(game::RemoveOffersCommand)

namespace game {

using namespace engine;

Task<> RemoveOffersCommandHandler::Process(RemoveOffersCommand& command, const CommandContext&) {
    OffersData& offers = *_section.Data;
    for (const std::string& id : command.OfferToRemoveIds) {
        std::erase_if(offers.ActiveOffers, [&id](const auto& offer) { return offer->ID == id; });
        // Erasing one match is enough as long as ids are unique here, which
        // OffersService::StepFinished ensures by adding only absent ones.
        auto completed = std::ranges::find(offers.CompletedOffers, id);
        if (completed != offers.CompletedOffers.end()) offers.CompletedOffers.erase(completed);
    }
    co_return;
}

}  // namespace game
