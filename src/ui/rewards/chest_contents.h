#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/math/color.h"
#include "framework/rewards/reward_rarity.h"
#include "framework/utils/serializable_vector2_int.h"
#include "ui/view_models/view_model.h"

namespace game {

class IConfigManager;
class RewardProcessor;
struct RewardUnitConfig;
struct VisualSystemSettings;

struct WeightedItemData {
    std::string Id;
    std::string Icon;
    float Percents = 0;
};

// One draw among those that a chest makes.
struct ContentItemData {
    std::string ContentIcon;
    std::string ContentName;
    int ItemsAmountMin = 0;
    int ItemsAmountMax = 0;
    std::vector<WeightedItemData> WeightedItemsData;
    RewardRarity Rarity = RewardRarity::Common;
};

// Lists everything that this draw can give now, with its probability. Empty when there is nothing. Call
// CalculatePrefixes afterwards.
std::optional<ContentItemData> DescribeDraw(const RewardUnitConfig& unit, RewardProcessor& rewards,
                                            const IConfigManager& configs);

// One thing that a chest may give, and its probability.
struct WeightedItemViewModel : ViewModel {
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Percents{this};

    BOUND(Icon, Percents)
    RECORD_FROM(ViewModel, WeightedItemViewModel)
};

struct ChestContentViewModel : ViewModel {
    engine::Property<std::string> Icon{this};
    engine::Property<engine::Color> IconColor{this};
    engine::Property<std::string> Title{this};
    engine::Property<std::string> ItemsAmountStr{this};
    engine::Property<bool> IsBest{this};
    engine::Property<bool> IsRare{this};
    engine::ObservableList<WeightedItemViewModel> WeightedItems;

    void Init(const ContentItemData& content, const VisualSystemSettings& settings, engine::Color defaultColor);

    BOUND(Icon, IconColor, Title, ItemsAmountStr, IsBest, IsRare, WeightedItems)
    RECORD_FROM(ViewModel, ChestContentViewModel)
};

}  // namespace game
