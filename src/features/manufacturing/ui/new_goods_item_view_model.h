#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Canvas;
}  // namespace engine

namespace game {

// One new goods or order, with its entrance.
class NewGoodsItemViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsGoods{this};
    engine::Property<bool> IsProduct{this};

    void Init(int sortingIndex);
    // An item with a greater index is drawn above the others.
    void UpdateOrder(int sortingIndex);
    void PlayShowAnim();

    BOUND(Icon, IsGoods, IsProduct)
    RECORD_FROM(ViewModelBehaviour, NewGoodsItemViewModel, _animator, _sortingOrderData)

private:
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<engine::Canvas>> _sortingOrderData;  // particles follow the canvas above them
    std::vector<int> _defaultSortingOrders;
};

}  // namespace game
