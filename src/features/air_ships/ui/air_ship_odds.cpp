#include "features/air_ships/ui/air_ship_odds.h"

#include <algorithm>
#include <optional>

#include "economy/currencies/currency_service.h"
#include "economy/rewards/reward_processor.h"
#include "engine/log/log.h"
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/config/world/transport_configs.h"
#include "ui/view_models/icon_path.h"

namespace game {

using namespace engine;

namespace {

// One line for each item, named after the first thing that it can become. Empty when the unit gives nothing now.
std::optional<ContentItemData> DescribeUnit(const RewardUnitConfig& unit, RewardProcessor& rewards,
                                            const IConfigManager& configs) {
    const auto possible = rewards.GetPossibleRewards(unit);
    std::vector<WeightedItemData> chances;
    float total = 0;
    for (size_t i = 0; i < unit.Items.size(); ++i) {
        const auto* ids = possible.Find(unit.Items[i]);
        if (!ids || ids->empty()) continue;
        const std::string& id = CurrencyService::IsCurrency(unit.Items[i]) ? unit.Items[i] : ids->front();
        const auto weight = static_cast<float>(unit.ItemWeights.at(i));
        chances.push_back({id, IconPathOf(configs, id), weight * 100});
        total += weight;
    }
    if (total <= 0) return std::nullopt;
    for (WeightedItemData& chance : chances) chance.Percents /= total;
    const auto [least, most] = std::ranges::minmax(unit.TotalCounts);
    return ContentItemData{unit.IconPath, unit.Name, least, most, std::move(chances)};
}

}  // namespace

RewardsGroupItemData DescribeSet(const AirShipRewardUnitSet& set, RewardProcessor& rewards,
                                 const IConfigManager& configs) {
    rewards.CalculatePrefixes(nullptr);
    RewardsGroupItemData group{.RewardIcon = set.IconPath};
    for (size_t place = 0; place < set.RewardUnits.size(); ++place) {
        const auto* unit = configs.Get<RewardUnitConfig>(set.RewardUnits[place]);
        if (!unit) {
            LogError("Missed reward unit '" + set.RewardUnits[place] + "'");
        } else if (std::optional<ContentItemData> content = DescribeUnit(*unit, rewards, configs)) {
            content->Rarity = static_cast<RewardRarity>(place);
            group.ContentItems.push_back(*std::move(content));
        }
    }
    return group;
}

}  // namespace game
