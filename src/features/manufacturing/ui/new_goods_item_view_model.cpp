/*
 * Gives each item its own band of canvas orders, so that whole items can be stacked without mixing
 * their layers. Init must come before UpdateOrder, which does nothing while no default orders are
 * stored.
 */
#include "features/manufacturing/ui/new_goods_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"

DEFINE_COMPONENT(game::NewGoodsItemViewModel)

namespace game {

void NewGoodsItemViewModel::Init(int sortingIndex) {
    _defaultSortingOrders.clear();
    // Reads the orders as they are now, so a second Init would take already shifted values as the
    // defaults.
    for (const auto& canvas : _sortingOrderData) _defaultSortingOrders.push_back(canvas->SortingOrder);
    UpdateOrder(sortingIndex);
}

void NewGoodsItemViewModel::UpdateOrder(int sortingIndex) {
    // Index 4 and a default of 3 give 83. Bands stay apart while the defaults lie between 0 and
    // 19.
    constexpr int kOrdersOfAnItem = 20;
    for (size_t i = 0; i < _defaultSortingOrders.size(); ++i)
        _sortingOrderData[i]->SortingOrder = sortingIndex * kOrdersOfAnItem + _defaultSortingOrders[i];
}

void NewGoodsItemViewModel::PlayShowAnim() { _animator->SetTrigger("Show"); }

}  // namespace game
