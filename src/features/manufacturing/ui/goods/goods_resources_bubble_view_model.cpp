/*
 * Fills the recipe bubble, shows or hides it, and closes it on the next press. Init builds a row
 * for each ingredient, comparing the wallet with the need, and SetActive then switches the bubble
 * with or without an animation.
 */
#include "features/manufacturing/ui/goods/goods_resources_bubble_view_model.h"

#include <vector>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/ui/pointers.h"
#include "engine/ui/raycast_hit.h"
#include "engine/ui/ui.h"
#include "save/config/entities/item_configs.h"
#include "save/wallet/i_wallet.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::GoodsResourcesBubbleItemViewModel)
DEFINE_COMPONENT(game::GoodsResourcesBubbleViewModel)
DEFINE_COMPONENT(game::GoodsResourcesBubbleHideView)

namespace game {

using namespace engine;

void GoodsResourcesBubbleItemViewModel::Init(int current, int required) {
    CurrentAmount = current;
    RequiredAmount = required;
    // Exactly enough counts as enough: 3 of 3 gets the enough colour, 2 of 3 the other.
    CurrentAmountColor = current < required ? _currentAmountColorNotEnough : _currentAmountColorEnough;
}

void GoodsResourcesBubbleViewModel::Init(const GoodsConfig& goods, const IConfigManager& configs,
                                         const IWallet& wallet) {
    // Without this the rows of the previous goods would stay above the new ones.
    Clear();
    Title = goods.Name;
    InventoryAmount = wallet.GetCurrencyAmount(goods.Id);
    const auto time = TimeSpan::FromSeconds(goods.ProductionTime);
    ProductionTime.SetAndNotify({time, time});
    for (size_t i = 0; i < goods.ResourcesIds.size(); ++i) {
        auto& item = _itemTemplate->CopyAs<GoodsResourcesBubbleItemViewModel>({.Parent = _itemsRoot.Get()});
        item.Icon = IconPathOf(configs, goods.ResourcesIds[i]);
        // The ids and values are parallel lists; at() throws if an id has no value.
        item.Init(wallet.GetCurrencyAmount(goods.ResourcesIds[i]), goods.ResourcesValues.at(i));
    }
}

void GoodsResourcesBubbleViewModel::SetActive(bool isActive) {
    IsActive = isActive;
    // With the animation on, hiding leaves the object active here, since "Hide" has to play on it.
    if (isActive || !_playScaleAnimation) Owner().SetActive(isActive);
    if (!_playScaleAnimation || !Owner().IsActive()) return;
    _animator->SetTrigger(isActive ? "Show" : "Hide");
    _animator->Update(0);
}

void GoodsResourcesBubbleHideView::OnPointerDown(const PointerEvent& press) {
    // Must come before the raycast: the listener hides this object, so the ray can reach what lies
    // below. The check on the first hit keeps the press from being passed back to this object.
    Clicked();
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(press.Position, hits);
    if (!hits.empty() && hits.front().Target.Get() != &Owner())
        Pointers::Current().PassPressOn(press, *hits.front().Target);
}

}  // namespace game
