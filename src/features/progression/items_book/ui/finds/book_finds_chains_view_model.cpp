/*
 * Shows the items of one merge chain as a row of reused views. SelectChain hides all views, then
 * fills the one at each item's index and derives its status from the book. UpdateStatus turns that
 * status into bound flags and the state of the gift. A click on a gift goes from the item through
 * the chain's own RewardClicked to the window, which does the paying.
 */
#include "features/progression/items_book/ui/finds/book_finds_chains_view_model.h"

#include <stdexcept>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/items_book/item_book_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"

DEFINE_COMPONENT(game::BookFindsChainItemViewModel)
DEFINE_COMPONENT(game::BookFindsChainsViewModel)

namespace game {

using namespace engine;

void BookFindsChainItemViewModel::UpdateStatus(ChainItemStatus status, bool withAnimation) {
    using enum ChainItemStatus;
    // Relies on the order of the enum: None lies below Locked and is refused.
    if (status < Locked || status > Collected) throw std::out_of_range("status");
    IsLocked = status == Locked;
    IsRewardVisible = status != Locked;
    IsRewardAvailable = status == Available;
    IsCollected = status == Collected;

    bool tearsOff = status == Collected && withAnimation;
    // Views are reused, so a hide left over from the previous chain could switch off the gift of
    // the item shown now.
    _hiding.Kill();
    // The gift stays on while it is being torn off, and the timer below hides it. Collected
    // without animation hides it at once.
    rewardParent->SetActive(status == Available || tearsOff);
    rewardCanvas->OverrideSorting = tearsOff;
    // The idle animation loops, the tear-off plays once.
    rewardGraphic->SetAnimation(0, tearsOff ? "gift_tearoff" : "gift_idle", !tearsOff);
    if (tearsOff) _hiding = After(claimAnimationDuration, [this] { rewardParent->SetActive(false); }).BoundTo(*this);
}

void BookFindsChainItemViewModel::RewardClick() {
    // Clicks count only while the gift waits; after UpdateStatus(Collected) a second click raises
    // nothing.
    if (IsRewardAvailable) RewardClicked();
}

void BookFindsChainsViewModel::Construct(IConfigManager& configs, ItemBookService& book, Container& container) {
    _configs = &configs;
    _book = &book;
    _container = &container;
}

void BookFindsChainsViewModel::Clear() {
    for (const auto& item : _pool) item->Owner().SetActive(false);
}

void BookFindsChainsViewModel::SelectChain(const EntityChainConfig& chain) {
    using enum ChainItemStatus;
    Clear();
    const std::vector<std::string>& ids = chain.Entities;
    for (size_t i = 0; i < ids.size(); ++i) {
        const auto* config = _configs->Get<GameEntityConfig>(ids[i]);
        // The view of this index stays hidden, since Clear has switched it off.
        if (!config) continue;
        BookFindsChainItemViewModel& item = ItemAt(i);
        item.Owner().SetActive(true);
        item.Owner().Name = item.EntityId = ids[i];
        // Counts by position in the chain: of three items, 0 and 1 have a next one and 2 has none.
        // The window takes the item without a next one for the animal itself.
        item.HasNextItem = i + 1 < ids.size();
        item.Icon = config->IconPath;
        item.RewardAmount = std::to_string(config->ExplorationReward);
        if (_book->IsEntityExplored(ids[i])) {
            item.UpdateStatus(_book->IsEntityCollected(ids[i]) ? Collected : Available, false);
        } else {
            // With four items of which only the first is explored, the second is Unavailable and
            // the last two are Locked. The first item is never Locked.
            item.UpdateStatus(i == 0 || _book->IsEntityExplored(ids[i - 1]) ? Unavailable : Locked, false);
        }
    }
    // The scroll view is shared by all chains, so each one starts from the same position.
    _chainItemsScrollView->SetNormalizedPosition({0, 1});
}

BookFindsChainItemViewModel& BookFindsChainsViewModel::ItemAt(size_t index) {
    // Grows the pool up to the index: asking for 4 with two views present makes three more. New
    // views are hidden until SelectChain activates them.
    while (_pool.size() <= index) {
        auto& item = _chainItemTemplate->CopyAs<BookFindsChainItemViewModel>(
            {.Parent = &_chainItemsScrollView->Content->Owner(), .Injector = _container, .Hidden = true});
        // Subscribed once, when the view is made. Subscribing in SelectChain would raise the event
        // several times for a reused view.
        item.RewardClicked.Add(*this, [this, &item] { RewardClicked(item); });
        _pool.emplace_back(item);
    }
    return *_pool[index];
}

}  // namespace game
