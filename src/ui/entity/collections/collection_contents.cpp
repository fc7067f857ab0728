/*
 * Lists the reward ids of a plain chest, from the reward processor if the rewards are weighted and
 * otherwise from the chest's own entries.
 */
#include "ui/entity/collections/collection_contents.h"

#include "economy/rewards/reward_processor.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"

namespace game {

std::vector<std::string> ContentsOf(const GameEntity& entity, RewardProcessor& rewards) {
    if (!IsPlainChest(entity.Type)) return {};
    if (const auto* drawn = entity.Find<IHasWeightedRewards>()) return rewards.GetCollectionRewards(*drawn, &entity);
    std::vector<std::string> ids;
    // An id that stands in two entries is listed twice.
    for (const RewardEntry& reward : entity.Get<IHasRewards>().Rewards) ids.push_back(reward.ResourceID);
    return ids;
}

}  // namespace game
