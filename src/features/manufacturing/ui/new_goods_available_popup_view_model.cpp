/*
 * Builds one item for each record and plays their entrances in turn on a single timed sequence.
 * Init clears the last run, makes all the items at once and queues an Enter call for each. Enter
 * then lifts its item above the rest and starts the animation.
 */
#include "features/manufacturing/ui/new_goods_available_popup_view_model.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/new_goods_item_view_model.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/item_configs.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::NewGoodsAvailablePopupViewModel)

namespace game {

void NewGoodsAvailablePopupViewModel::Init(const std::vector<const EntityWithId*>& records) {
    Clear();
    engine::Sequence steps;
    steps.Wait(_initialDelay);
    for (const EntityWithId* record : records) {
        auto& item = _itemTemplate->CopyAs<NewGoodsItemViewModel>({.Parent = _itemsRoot.Get()});
        if (const auto* goods = dynamic_cast<const GoodsConfig*>(record)) {
            item.IsGoods = true;
            item.Icon = goods->IconPath;
        } else if (const auto* order = dynamic_cast<const ProductConfig*>(record)) {
            item.IsProduct = true;
            item.Icon = IconPathOf(*_configs, order->ProductID);
        }
        _items.push_back(item);
        // The item is in the list by now, so the indexes start at 1 and later items lie above
        // earlier ones.
        item.Init(std::ssize(_items));
        steps.Call([this, &item] { Enter(item); }).Wait(_delayBetweenItemsShow);
    }
    _itemsTween = steps.BoundTo(*this);
}

void NewGoodsAvailablePopupViewModel::Enter(NewGoodsItemViewModel& item) {
    constexpr int kOnTop = 100;
    for (const auto& other : _items) other->UpdateOrder(std::ssize(_items) + 1);
    // With 3 items the others get index 4 and this one 100. It stays on top as long as there are
    // fewer than 99 items.
    item.UpdateOrder(kOnTop);
    item.PlayShowAnim();
}

void NewGoodsAvailablePopupViewModel::Clear() {
    // Goes first, because the queued calls hold references to the items destroyed below.
    _itemsTween.Kill();
    _itemsRoot->DestroyChildren();
    _items.clear();
}

}  // namespace game
