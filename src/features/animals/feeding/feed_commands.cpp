#include "features/animals/feeding/feed_commands.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_provider.h"
#include "save/constants.h"
#include "save/sections/animals_feed_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::FeedAnimalCommand)
DEFINE_RECORD(game::RecordFeedRewardCommand)

namespace game {

using namespace engine;

Task<> FeedAnimalCommandHandler::Process(FeedAnimalCommand& command, const CommandContext&) {
    ++_feed.Data->RewardProgress;
    _wallet.RemoveCurrency(Constants::kZooFoodID, 1);
    _events.Trigger<AnimalFedEvent>(command.Animal);
    co_return;
}

Task<> RecordFeedRewardCommandHandler::Process(RecordFeedRewardCommand& command, const CommandContext&) {
    _feed.Data->RewardProgress -= command.RewardPrice;
    _events.Trigger<FeedRewardReceivedEvent>(command.RewardPrice);
    co_return;
}

}  // namespace game
