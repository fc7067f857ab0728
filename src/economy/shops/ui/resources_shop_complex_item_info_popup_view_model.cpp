#include "economy/shops/ui/resources_shop_complex_item_info_popup_view_model.h"

#include <algorithm>

#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/scroll_view.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_VIEW_MODEL(game::WeightedItemViewModel)
DEFINE_VIEW_MODEL(game::ChestContentViewModel)
DEFINE_COMPONENT(game::ResourcesShopComplexItemInfoPopupViewModel)

namespace game {

using namespace engine;

void ResourcesShopComplexItemInfoPopupViewModel::Init(const PopupItemData& data) {
    Title = data.Title;
    RewardIcon = data.RewardIcon;
    RewardAmount = data.RewardAmount;
    Contents.Clear();
    for (const ContentItemData& content : data.ContentItems) {
        const auto& colors = _settings->ContentItemIcons;
        auto color = std::ranges::find(colors, content.ContentIcon, &VisualSystemSettings::ContentItemIconData::Icon);
        ChestContentViewModel& row = Contents.Add();
        row.Icon = content.ContentIcon;
        row.IconColor = color == colors.end() ? _defaultColor : color->Color;
        row.Title = content.ContentName;
        row.ItemsAmountStr = content.ItemsAmountMin == content.ItemsAmountMax
                                 ? Format("{0}", content.ItemsAmountMin)
                                 : Format("{0}-{1}", content.ItemsAmountMin, content.ItemsAmountMax);
        for (const WeightedItemData& item : content.WeightedItemsData) {
            WeightedItemViewModel& chance = row.WeightedItems.Add();
            chance.Icon = item.Icon;
            chance.Percents = Format("{0:0.#}%", item.Percents);
        }
    }
    _itemsScroll->SetNormalizedPosition({0, 1});
    FillChain(data.EntityId);
}

}  // namespace game
