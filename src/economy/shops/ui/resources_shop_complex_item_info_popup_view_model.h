#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/math/color.h"
#include "ui/entity/collections/chain_view_model.h"
#include "ui/rewards/chest_contents.h"

namespace engine {
class ScrollView;
}

namespace game {

// Shows what a chest in the stall may contain.
class ResourcesShopComplexItemInfoPopupViewModel final : public ChainViewModel {
public:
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
