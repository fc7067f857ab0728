/*
 * Keeps a row of trays in step with a house's production queue. SetEntity stores the house first,
 * because both steps after it read _house: trays are added up to the house's rank, then each one
 * is filled, emptied or hidden by its index. Clear drops the trays but keeps the house.
 */
#include "features/manufacturing/ui/line/manufacturing_queue_panel_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/line/queue_item_view_model.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"

DEFINE_COMPONENT(game::ManufacturingQueuePanelViewModel)

namespace game {

using ItemState = QueueItemViewModel::ItemState;

void ManufacturingQueuePanelViewModel::SetEntity(const EntityPtr& house) {
    _house = house;
    CreateMissingItems();
    SetQueuedGoods();
}

void ManufacturingQueuePanelViewModel::CreateMissingItems() {
    // Makes one tray more than the rank: rank 2 gives three, with indexes 0 to 2. Trays that exist
    // already are kept, so a second call at the same rank adds none.
    while (std::ssize(_items) <= _house->Get<HouseComponent>().Rank) {
        auto& item = queueItemTemplate->CopyAs<QueueItemViewModel>({.Parent = queueItemsRoot.Get()});
        item.Owner().Name = engine::Format("QueueItem ({0})", _items.size());
        item.SetState(ItemState::Hidden);
        _items.push_back(item);
    }
}

void ManufacturingQueuePanelViewModel::SetQueuedGoods() {
    const std::vector<std::string>& queued = _house->Get<ManufacturingComponent>().QueuedGoods;
    const int total = ManufacturingService::GetTotalQueueSlotsCount(*_house);
    for (int i = 0; i < std::ssize(_items); ++i) {
        QueueItemViewModel& item = *_items[i];
        const bool isFilled = i < std::ssize(queued);
        if (isFilled) {
            item.Init(_catalogue->GetGoodsConfig(queued[i]));
        } else {
            item.Config = nullptr;
            item.ResetAnim();
        }
        // Comes after ResetAnim, so that the flag is written on top of the reset and isn't lost to
        // it.
        item.SetIsActive(isFilled);
        // The slot count is tested first: with 3 trays, 2 slots and 1 queued item, tray 0 is
        // Filled, tray 1 Idle and tray 2 Hidden.
        item.SetState(i >= total ? ItemState::Hidden : isFilled ? ItemState::Filled : ItemState::Idle);
    }
}

void ManufacturingQueuePanelViewModel::Clear() {
    queueItemsRoot->DestroyChildren();
    _items.clear();
}

}  // namespace game
