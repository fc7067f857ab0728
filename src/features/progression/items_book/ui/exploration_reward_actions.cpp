/*
 * Works out what a find is worth and pays it through a command. The payment is awaited first, and
 * only then does the currency fly from the given object, so the flight is mere decoration and the
 * task doesn't wait for it.
 */
#include "features/progression/items_book/ui/exploration_reward_actions.h"

#include <stdexcept>

#include "economy/commands/collect_entity_exploration_reward_command.h"
#include "engine/scene/object.h"
#include "features/progression/items_book/item_book_service.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "ui/flights/ui_animations_manager.h"

namespace game {

using namespace engine;

RewardEntry ExplorationRewardActions::RewardOf(const std::string& entityId) const {
    const auto* config = _configs.Get<GameEntityConfig>(entityId);
    // Thrown before any command is built, so an unknown id pays nothing.
    if (!config) throw std::invalid_argument("There is no item \"" + entityId + "\" to reward the find of.");
    // An empty reward id stands for soft currency; the amount comes from the config in both cases.
    return {config->ExplorationRewardID.empty() ? Constants::kSoftCurrencyId : config->ExplorationRewardID,
            config->ExplorationReward};
}

Task<> ExplorationRewardActions::CollectEntityExplorationReward(std::string entityId, Ref<Object> sourceTransform) {
    // A repeated call for a collected item ends here, without a payment or a flight.
    if (_book.IsEntityCollected(entityId)) co_return;
    const RewardEntry reward = RewardOf(entityId);
    CollectEntityExplorationRewardCommand command{entityId, reward.ResourceID, reward.Amount};
    co_await _commands.Execute(std::move(command));
    if (sourceTransform) _flights.SendCurrencyFromUI(*sourceTransform, reward.ResourceID, reward.Amount).Forget();
}

}  // namespace game
