#pragma once

#include <string>
#include <vector>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class OffersDataProvider;

// Removes these offers from the save, whether they run or are completed.
struct RemoveOffersCommand {
    std::vector<std::string> OfferToRemoveIds;
    RECORD(RemoveOffersCommand, OfferToRemoveIds)
};

class RemoveOffersCommandHandler final : public ICommandHandler<RemoveOffersCommand> {
public:
    explicit RemoveOffersCommandHandler(OffersDataProvider& section) : _section(section) {}
    engine::Task<> Process(RemoveOffersCommand& command, const CommandContext&) override;

private:
    OffersDataProvider& _section;
};

}  // namespace game
