#include "save/entities/processors/component_data_processor.h"

#include "save/config/entities/source_configs.h"
#include "save/config/world/reward_configs.h"

namespace game {

std::vector<const RewardUnitConfig*> ProcessorConfigs::RewardUnits(std::span<const std::string> ids) const {
    std::vector<const RewardUnitConfig*> units;
    for (const std::string& id : ids) {
        if (const auto* unit = Find<RewardUnitConfig>(id)) units.push_back(unit);
    }
    return units;
}

std::vector<const RewardUnitConfig*> ProcessorConfigs::RewardUnits(const IProducingComponent& producer) const {
    return RewardUnits(producer.Configs.at(producer.CurrentLevel)->Rewards);
}

void ProcessorConfigs::OfferRewards(GameEntity& entity, std::span<const std::string> ids) const {
    auto& holder = entity.Get<IHasWeightedRewards>();
    if (holder.Rewards.empty()) holder.PossibleRewards = RewardUnits(ids);
}

void ProcessorConfigs::OfferRewards(GameEntity& entity, const IProducingComponent& producer) const {
    auto& holder = entity.Get<IHasWeightedRewards>();
    if (holder.Rewards.empty()) holder.PossibleRewards = RewardUnits(producer);
}

}  // namespace game
