#include "economy/commands/collect_entity_exploration_reward_command.h"

#include <algorithm>
#include <stdexcept>

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "save/sections/items_book_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"

DEFINE_RECORD(game::CollectEntityExplorationRewardCommand)

using namespace engine;

namespace game {

Task<> CollectEntityExplorationRewardCommandHandler::Process(CollectEntityExplorationRewardCommand& command,
                                                             const CommandContext&) {
    auto& explored = _itemsBook.Data->ExploredEntities;
    auto entry = std::ranges::find(explored, command.EntityId, &ExploredEntityData::Id);
    if (entry == explored.end()) {
        throw std::out_of_range(Format("The items book doesn't list \"{0}\".", command.EntityId));
    }
    entry->IsRewardCollected = true;

    _wallet.AddCurrency(command.ExplorationRewardId, command.ExplorationReward);
    _analytics.SendCurrency(command.ExplorationRewardId, command.ExplorationReward,
                            {.IsAdded = true,
                             .ItemId = command.EntityId,
                             .Action = "entity_exploration_reward",
                             .Source = "items_book_popup"});
    _events.Trigger<ExploredEntityRewardCollectedEvent>(command.EntityId);
    co_return;
}

}  // namespace game
