#pragma once

#include <string>

#include "framework/commands/i_command_handler.h"

namespace game {

class AnalyticsService;
class IEventRouter;
class IWallet;
class ItemsBookDataProvider;

// Pays for an entry of the items book. Fails for an entity that the book doesn't list.
struct CollectEntityExplorationRewardCommand {
    std::string EntityId;
    std::string ExplorationRewardId;
    int ExplorationReward = 0;
    RECORD(CollectEntityExplorationRewardCommand, EntityId, ExplorationRewardId, ExplorationReward)
};

class CollectEntityExplorationRewardCommandHandler final
    : public ICommandHandler<CollectEntityExplorationRewardCommand> {
public:
    CollectEntityExplorationRewardCommandHandler(ItemsBookDataProvider& itemsBook, IWallet& wallet,
                                                 AnalyticsService& analytics, IEventRouter& events)
        : _itemsBook(itemsBook), _wallet(wallet), _analytics(analytics), _events(events) {}

    engine::Task<> Process(CollectEntityExplorationRewardCommand& command, const CommandContext&) override;

private:
    ItemsBookDataProvider& _itemsBook;
    IWallet& _wallet;
    AnalyticsService& _analytics;
    IEventRouter& _events;
};

}  // namespace game
