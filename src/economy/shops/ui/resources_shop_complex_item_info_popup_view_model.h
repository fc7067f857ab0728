#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/math/color.h"
#include "ui/entity/collections/chain_view_model.h"

namespace engine {
class ScrollView;
}

namespace game {

struct VisualSystemSettings;

// One thing that may come out of a chest, and how likely it is.
struct WeightedItemViewModel : ViewModel {
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Percents{this};

    BOUND(Icon, Percents)
    RECORD_FROM(ViewModel, WeightedItemViewModel)
};

// One of a chest's draws.
struct ChestContentViewModel : ViewModel {
    engine::Property<std::string> Icon{this};
    engine::Property<engine::Color> IconColor{this};
    engine::Property<std::string> Title{this};
    engine::Property<std::string> ItemsAmountStr{this};
    engine::ObservableList<WeightedItemViewModel> WeightedItems;

    BOUND(Icon, IconColor, Title, ItemsAmountStr, WeightedItems)
    RECORD_FROM(ViewModel, ChestContentViewModel)
};

// What a chest of the stall may hold.
class ResourcesShopComplexItemInfoPopupViewModel final : public ChainViewModel {
public:
    struct WeightedItemData {
        std::string Icon;
        float Percents = 0;
    };
    struct ContentItemData {
        std::string ContentIcon, ContentName;
        int ItemsAmountMin = 0, ItemsAmountMax = 0;
        std::vector<WeightedItemData> WeightedItemsData;
    };
    struct PopupItemData {
        std::string EntityId, Title, RewardIcon;
        int RewardAmount = 0;
        std::vector<ContentItemData> ContentItems;
    };

    engine::Property<std::string> Title{this};
    engine::Property<std::string> RewardIcon{this};
    engine::Property<int> RewardAmount{this};
    engine::ObservableList<ChestContentViewModel> Contents;

    void Construct(VisualSystemSettings& settings) { _settings = &settings; }
    void Init(const PopupItemData& data);

    BOUND(Title, RewardIcon, RewardAmount, Contents)
    RECORD_FROM(ChainViewModel, ResourcesShopComplexItemInfoPopupViewModel, _itemsScroll, _defaultColor)

private:
    engine::Ref<engine::ScrollView> _itemsScroll;
    engine::Color _defaultColor;
    const VisualSystemSettings* _settings = nullptr;
};

}  // namespace game
