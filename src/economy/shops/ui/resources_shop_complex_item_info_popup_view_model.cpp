#include "economy/shops/ui/resources_shop_complex_item_info_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/scroll_view.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_COMPONENT(game::ResourcesShopComplexItemInfoPopupViewModel)

namespace game {

using namespace engine;

void ResourcesShopComplexItemInfoPopupViewModel::Init(const PopupItemData& data) {
    Title = data.Title;
    RewardIcon = data.RewardIcon;
    RewardAmount = data.RewardAmount;
    Contents.Clear();
    for (const ContentItemData& content : data.ContentItems) Contents.Add().Init(content, *_settings, _defaultColor);
    _itemsScroll->SetNormalizedPosition({0, 1});
    FillChain(data.EntityId);
}

}  // namespace game
