/*
 * Builds one item for each goods the catalogue lists for a house. Attach has to come before
 * SetEntity, which hands the window to the items. SetEntity only adds, so Clear belongs between
 * two houses.
 */
#include "features/manufacturing/ui/goods/manufacturing_goods_panel_view_model.h"

#include "engine/scene/define_component.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/item_configs.h"

DEFINE_COMPONENT(game::ManufacturingGoodsPanelViewModel)

namespace game {

void ManufacturingGoodsPanelViewModel::Attach(ManufacturingPopupViewModel& window) { _window = window; }

void ManufacturingGoodsPanelViewModel::SetEntity(const EntityPtr& house) {
    for (const GoodsConfig* goods : _catalogue->GetAllHouseGoods(*house)) {
        auto& item = availableItemTemplate->CopyAs<AvailableItemViewModel>({.Parent = availableItemsRoot.Get()});
        item.Owner().Name = goods->Id;
        item.Init(*_window, *goods);
        // Goods that aren't available get an item too, in the locked state.
        item.SetIsActive(_catalogue->IsGoodsAvailable(goods->Id));
        _items.push_back(item);
    }
}

void ManufacturingGoodsPanelViewModel::Clear() {
    // Objects and list go together; otherwise _items would still refer to the destroyed items.
    availableItemsRoot->DestroyChildren();
    _items.clear();
}

}  // namespace game
