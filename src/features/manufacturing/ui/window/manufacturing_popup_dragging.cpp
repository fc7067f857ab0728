/*
 * Handles dragging goods from the list to the queue, and the recipe bubble that goes with it.
 * Pointer down prepares the dragged item, the drop panel and the bubble; moves are passed on;
 * release tests what lies under the pointer. A valid drop leads to AddGoodsToQueue, which adds the
 * goods at once or opens the shop for ingredients first. Whether a drag is active is read from the
 * dragged item's own switch, so the methods that end a drag must turn it off.
 */
#include <vector>

#include "engine/input/pointer_event.h"
#include "engine/ui/raycast_hit.h"
#include "engine/ui/ui.h"
#include "features/buildings/characters/ui/orders/buy_ingredients_popup_view_model.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/goods/draggable_item_view_model.h"
#include "features/manufacturing/ui/goods/goods_resources_bubble_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/item_configs.h"
#include "services/audio/audio_service.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

bool ManufacturingPopupViewModel::DragActive() const { return _draggableItem->Owner().IsSwitchedOn(); }

void ManufacturingPopupViewModel::AvailableItemsPointerDownHandler(AvailableItemViewModel& item) {
    if (!_locker.CanDragItem(item)) return;
    _draggableItem->Init(*item.Config, item);
    _draggableItem->Owner().SetActive(true);
    // On only during a drag, so that the raycast at the end can find it.
    _slotsDropPanel->Owner().SetActive(true);
    _draggableItem->Owner().SetPosition(item.Owner().Position());
    _goodsBubble->Init(*item.Config, *_configs, *_wallet);
    _goodsBubble->SetActive(true);
    // As a child of the dragged item the bubble follows it without further code; its place is then
    // set from its own offset.
    _goodsBubble->Owner().SetParent(&_draggableItem->Owner(), false);
    _goodsBubble->Owner().SetLocalPosition(_goodsBubble->Offset());
    _audio->Play("ManufacturingPickGoods");
}

void ManufacturingPopupViewModel::ShowRecipe(const AvailableItemViewModel& item) {
    // The same test as at pointer down, where the bubble is filled: this method only moves and
    // shows it, and does not call Init.
    if (!_locker.CanDragItem(item)) return;
    Object& bubble = _goodsBubble->Owner();
    bubble.SetParent(&_goodsBubbleHideView->Owner(), false);
    bubble.SetPosition(item.Owner().Position());
    // The offset is local, so it can be added only after the world position has been set under the
    // new parent.
    bubble.SetLocalPosition(bubble.LocalPosition() + _goodsBubble->Offset());
    _goodsBubbleHideView->Owner().SetActive(true);
    _goodsBubble->SetActive(true);
}

void ManufacturingPopupViewModel::AvailableItemDraggedHandler(AvailableItemViewModel& item,
                                                              const PointerEvent& pointer) {
    // Moves from an item other than the source are ignored, for example those of a second finger.
    if (_draggableItem->SourceItem.Get() == &item) _draggableItem->Drag(pointer);
}

void ManufacturingPopupViewModel::AvailableItemPointerReleasedHandler(AvailableItemViewModel& item,
                                                                      const PointerEvent& pointer) {
    // The bubble goes even when this item is not the one being dragged.
    _goodsBubble->SetActive(false);
    if (DragActive() && _draggableItem->SourceItem.Get() == &item) DraggableItemDragFinishedHandler(pointer);
}

void ManufacturingPopupViewModel::DraggableItemDragFinishedHandler(const PointerEvent& pointer) {
    // Switched off before the raycast, or the item under the pointer would itself be the front
    // hit. The drop panel must stay on until after it.
    _draggableItem->Owner().SetActive(false);
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(pointer.Position, hits);
    _slotsDropPanel->Owner().SetActive(false);
    // Only the front hit counts, so anything lying over the panel blocks the drop. A cancelled
    // pointer adds nothing, wherever it is.
    if (!pointer.IsCancelled && !hits.empty() && hits.front().Target.Get() == &_slotsDropPanel->Owner())
        AddGoodsToQueue(_draggableItem->Config).Forget();
}

// Ends a drag without adding the goods.
void ManufacturingPopupViewModel::HideDragging() {
    _goodsBubble->SetActive(false);
    _draggableItem->Owner().SetActive(false);
    _slotsDropPanel->Owner().SetActive(false);
    _goodsBubbleHideView->Owner().SetActive(false);
}

void ManufacturingPopupViewModel::GoodsResourcesBubbleHideClickedHandler() {
    _goodsBubble->Owner().SetActive(false);
    _goodsBubbleHideView->Owner().SetActive(false);
}

Task<> ManufacturingPopupViewModel::AddGoodsToQueue(const GoodsConfig* goods) {
    // Tested before the ingredients, so that nobody is sent to buy for a full queue.
    if (!ManufacturingService::CanAddToQueue(*_house)) co_return _toasts->ShowManufacturingNotEnoughQueueSlotsBubble();

    // The callback holds the house itself: by the time of the purchase this window may show another house, or none.
    const BuyIngredientsPopupViewModel::Callback add = [manufacturing = _manufacturing, house = _house, goods] {
        manufacturing->AddToQueue(house, goods->Id).Forget();
    };
    const bool buysAll = _locker.IsForceBuyIngredients();
    // Enough ingredients skip the shop, unless a lesson forces the purchase of all of them.
    if (!buysAll && _catalogue->HasEnoughResourcesForManufacturing(goods->Id)) co_return add();

    // The window may not be given, so the result is checked. The goods are used after this wait
    // and again in the callback, so the config must stay alive until then.
    Ref<BuyIngredientsPopupViewModel> shop = co_await _windows->ShowInstanceAsync<BuyIngredientsPopupViewModel>();
    if (shop)
        shop->InitWithResources(CombineResources(goods->ResourcesIds, goods->ResourcesValues), goods->Id, add, buysAll);
}

}  // namespace game
