/*
 * Works out what one draw of a chest can give, and prepares it for display. DescribeDraw turns the
 * weights of a reward unit into percentages for single rewards, and ChestContentViewModel::Init
 * turns that data into texts, colours and rows.
 */
#include "ui/rewards/chest_contents.h"

#include <algorithm>

#include "economy/rewards/reward_processor.h"
#include "engine/binding/define_bound.h"
#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::WeightedItemViewModel)
DEFINE_VIEW_MODEL(game::ChestContentViewModel)

namespace game {

using namespace engine;

// An item's weight is split evenly among its possible rewards, and shares of the same reward are
// added up. With weight 3 for {a, b} and weight 1 for {a}, a gets 1.5 + 1 = 2.5 and b gets 1.5 of
// 4, so 62.5% and 37.5%.
std::optional<ContentItemData> DescribeDraw(const RewardUnitConfig& unit, RewardProcessor& rewards,
                                            const IConfigManager& configs) {
    auto possible = rewards.GetPossibleRewards(unit);
    std::vector<WeightedItemData> chances;
    float total = 0;
    for (size_t i = 0; i < unit.Items.size(); ++i) {
        const auto* ids = possible.Find(unit.Items[i]);
        // An item that can't be given now doesn't count in the total either, so the others share
        // its part.
        if (!ids) continue;
        auto weight = static_cast<float>(unit.ItemWeights.at(i));
        total += weight;
        for (const std::string& id : *ids) {
            auto chance = std::ranges::find(chances, id, &WeightedItemData::Id);
            // insert may move the elements, so the iterator is taken anew from its result.
            if (chance == chances.end()) chance = chances.insert(chance, {id, IconPathOf(configs, id)});
            chance->Percents += weight / static_cast<float>(ids->size());
        }
    }
    // Prevents a division by zero below, and minmax on an empty range, which is undefined.
    if (total <= 0 || unit.TotalCounts.empty()) return std::nullopt;
    for (WeightedItemData& chance : chances) chance.Percents *= 100 / total;
    auto [least, most] = std::ranges::minmax(unit.TotalCounts);
    // Rarity isn't set here and stays Common.
    return ContentItemData{unit.IconPath, unit.Name, least, most, std::move(chances)};
}

void ChestContentViewModel::Init(const ContentItemData& content, const VisualSystemSettings& settings,
                                 Color defaultColor) {
    auto color = std::ranges::find(settings.ContentItemIcons, content.ContentIcon,
                                   &VisualSystemSettings::ContentItemIconData::Icon);
    Icon = content.ContentIcon;
    IconColor = color == settings.ContentItemIcons.end() ? defaultColor : color->Color;
    Title = content.ContentName;
    // From 2 to 5 gives "2-5"; 3 and 3 give "3".
    ItemsAmountStr = Format(content.ItemsAmountMin == content.ItemsAmountMax ? "{0}" : "{0}-{1}",
                            content.ItemsAmountMin, content.ItemsAmountMax);
    IsBest = content.Rarity == RewardRarity::Best;
    IsRare = content.Rarity == RewardRarity::Rare;
    // Rows are added to those already in the list, so Init expects a fresh view model.
    for (const WeightedItemData& item : content.WeightedItemsData) {
        WeightedItemViewModel& chance = WeightedItems.Add();
        chance.Icon = item.Icon;
        chance.Percents = Format("{0:0.#}%", item.Percents);
    }
}

}  // namespace game
