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

Task<> ExplorationRewardActions::CollectEntityExplorationReward(std::string entityId, Ref<Object> sourceTransform) {
    if (_book.IsEntityCollected(entityId)) co_return;
    const auto* config = _configs.Get<GameEntityConfig>(entityId);
    if (!config) throw std::invalid_argument("There is no item \"" + entityId + "\" to reward the find of.");
    std::string currency =
        config->ExplorationRewardID.empty() ? Constants::kSoftCurrencyId : config->ExplorationRewardID;
    CollectEntityExplorationRewardCommand command{entityId, currency, config->ExplorationReward};
    co_await _commands.Execute(std::move(command));
    if (sourceTransform) _flights.SendCurrencyFromUI(*sourceTransform, currency, config->ExplorationReward).Forget();
}

}  // namespace game
