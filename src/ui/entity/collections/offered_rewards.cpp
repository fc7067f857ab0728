/*
 * Walks the rewards that a chest has available, in the order of its list, and hands those with a
 * known config to the visitor.
 */
#include "ui/entity/collections/offered_rewards.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void ForEachOfferedReward(const GameEntity& chest, const IConfigManager& configs,
                          FunctionRef<void(int, const GameEntityConfig&, int)> visit) {
    int index = 0;
    for (const RewardEntry& reward : chest.Get<IHasAvailableRewards>().AvailableRewards) {
        if (const auto* config = configs.Get<GameEntityConfig>(reward.ResourceID)) {
            visit(index, *config, reward.Amount);
        } else {
            LogError(Format("Not found reward with id {0}", reward.ToText()));
        }
        // Skipped rewards count too, so the index stays that of the chest's list: if the second of
        // three has no config, the visitor gets 0 and 2.
        ++index;
    }
}

}  // namespace game
