/*
 * Decides whether a lesson's list of indices permits an item, by looking the indices up in the
 * window's current items.
 */
#include "features/manufacturing/ui/window/manufacturing_popup_locker.h"

#include <algorithm>

#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"

namespace game {

bool ManufacturingPopupLocker::Allows(const std::vector<int>& indices, const AvailableItemViewModel& item) const {
    const auto& items = _window.AvailableItems();
    // An index out of range matches nothing and does no harm: with 4 items, {7} blocks them all,
    // while {} allows them all.
    return indices.empty() || std::ranges::any_of(indices, [&](int index) {
               return index >= 0 && index < std::ssize(items) && items[index].Get() == &item;
           });
}

}  // namespace game
