/*
 * Switches the gift on top of a chain item and derives the item's lock and gift from what the book
 * has recorded. ShowExploration passes the result to SetIsRewardAvailable, which animates only on
 * a real change.
 */
#include "features/progression/items_book/ui/chain_item_view_model.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/canvas.h"
#include "features/progression/items_book/item_book_service.h"
#include "save/constants.h"
#include "save/sections/items_book_data.h"

DEFINE_COMPONENT(game::BaseChainItemViewModel)
DEFINE_COMPONENT(game::ItemBetweenChainItemsViewModel)
DEFINE_COMPONENT(game::ChainItemViewModel)

namespace game {

using namespace engine;

void BaseChainItemViewModel::SetIsRewardAvailable(bool isAvailable) {
    // Stores the new value and compares the old one: true to false tears the gift off, while false
    // to false returns here and plays nothing.
    if (std::exchange(_isRewardAvailable, isAvailable) == isAvailable) return;
    OnRewardStateChange();
    // IsRewardAvailable is a plain method rather than a Property, so its bindings have to be
    // notified by name.
    OnPropertyChanged("IsRewardAvailable");
}

void BaseChainItemViewModel::OnRewardStateChange() {
    // A hide still pending from an earlier claim would otherwise switch off a gift that has just
    // become available again.
    _hiding.Kill();
    if (overrideSorting) rewardCanvas->OverrideSorting = !_isRewardAvailable;
    if (_isRewardAvailable) {
        rewardParent->SetActive(true);
        rewardGraphic->SetAnimation(0, "gift_idle", true);
    } else {
        rewardGraphic->SetAnimation(0, "gift_tearoff", false);
        _hiding = After(claimAnimationDuration, [this] { rewardParent->SetActive(false); }).BoundTo(*this);
    }
}

void ChainItemViewModel::SetNextItemArrowIcon(SpriteRef icon) { _nextItemArrow->Icon = std::move(icon); }

void ChainItemViewModel::ShowExploration(const ItemBookService& book, std::string_view loadedLevelId) {
    const auto* record = book.GetExploredEntityData([this](const ExploredEntityData& data) { return data.Id == *ID; });
    // An item without a record counts as locked, and has no gift either.
    IsLocked = !record || !record->IsExplored;
    SetIsRewardAvailable(record && !record->IsRewardCollected);
    if (!IsLocked) return;
    ShowLockedSprite = loadedLevelId == Constants::kMainMap;
    if (!ShowLockedSprite) IsWithResourceIcon = false;
}

}  // namespace game
