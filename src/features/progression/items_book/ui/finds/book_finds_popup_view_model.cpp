/*
 * Runs the book's window: tabs choose a set of cards, a card chooses the animal and its chain, and
 * a gift in the chain can be collected. Init builds all tabs and cards, then selects the first
 * tab, which selects its first card. SelectItem feeds the large card, the chain and the popup
 * animator from that one card. A collected gift refreshes the markers, and the last one of a chain
 * also unveils the animal. Whether an animal is found comes from the book, and each card keeps a
 * copy in IsLocked.
 */
#include "features/progression/items_book/ui/finds/book_finds_popup_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/template.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "features/progression/items_book/ui/finds/book_finds_chains_view_model.h"
#include "features/progression/items_book/ui/finds/book_finds_popup_animator.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"

DEFINE_COMPONENT(game::BookFindsPopupViewModel)

namespace game {

using namespace engine;

void BookFindsPopupViewModel::Construct(Container& container, IConfigManager& configs, ItemBookService& book,
                                        ExplorationRewardActions& findRewards, IEntitySearchService& search) {
    _container = &container;
    _configs = &configs;
    _book = &book;
    _findRewards = &findRewards;
    _search = &search;
}

void BookFindsPopupViewModel::OnCreated() {
    // Subscribed here and not in Init, because the chain view outlives each rebuilding; another
    // subscription per opening would collect a reward several times.
    _chainsViewModel->RewardClicked.Add(*this, [this](BookFindsChainItemViewModel& item) { CollectReward(item); });
}

void BookFindsPopupViewModel::Init() {
    _tabItemsRoot->DestroyChildren();
    _itemsScrollView->Content->Owner().DestroyChildren();
    // Goes together with the two calls above: the tabs refer to the views that these destroy.
    _tabs.clear();
    _chainsViewModel->Clear();
    for (const ItemsBookConfig* book : _book->BookConfigs) CreateTab(*book);
    if (!_tabs.empty()) SelectTab(0);
    UpdateExploredAnimalMarkers();
}

void BookFindsPopupViewModel::CreateTab(const ItemsBookConfig& book) {
    auto& view =
        _tabItemTemplate->CopyAs<BookTabItemViewModel>({.Parent = _tabItemsRoot.Get(), .Injector = _container});
    view.Init(book, _tabItemsSettings);
    // The size is taken before the tab is added, so it equals the tab's own index: 0 for the
    // first, 1 for the second.
    view.Clicked.Add(*this, [this, index = _tabs.size()] { SelectTab(index); });
    Tab& tab = _tabs.emplace_back(Tab{view, {}});

    for (const EntityChainConfig* chain : _book->BookChains(book)) {
        // The animal is the last item of its chain. A chain that is empty or ends in something
        // else gets no card.
        const auto* animal = chain->Entities.empty() ? nullptr : _configs->Get<AnimalConfig>(chain->Entities.back());
        if (!animal) continue;
        auto& card = _itemTemplate->CopyAs<BookFindsItemViewModel>(
            {.Parent = &_itemsScrollView->Content->Owner(), .Injector = _container, .Hidden = true});
        card.Init(*_configs, *animal, *chain, LookOf(animal->Rarity));
        // Has to be set before SelectTab, where UpdateState and the counter read it.
        card.IsLocked = !_book->IsEntityCollected(animal->Id);
        card.Clicked.Add(*this, [this, &card] { SelectItem(card); });
        tab.Animals.emplace_back(card);
    }
}

const RaritySettings& BookFindsPopupViewModel::LookOf(AnimalRarity rarity) const {
    auto found = std::ranges::find(_raritySettings, rarity, &RaritySettings::Rarity);
    // With no settings at all, at() throws instead of returning a dangling reference.
    return found != _raritySettings.end() ? *found : _raritySettings.at(0);
}

void BookFindsPopupViewModel::SelectTab(size_t index) {
    _selectedTab = index;
    for (const Tab& tab : _tabs) {
        // Compares addresses, so exactly one tab is selected.
        bool isSelected = &tab == &_tabs[index];
        tab.View->Select(isSelected);
        for (const auto& card : tab.Animals) {
            card->Owner().SetActive(isSelected);
            if (isSelected) card->UpdateState();
        }
    }
    _itemsScrollView->SetNormalizedPosition({0, 1});
    // Reads _selectedTab, which is why that is set at the top.
    UpdateCounter();
    if (!_tabs[index].Animals.empty()) SelectItem(*_tabs[index].Animals.front());
}

void BookFindsPopupViewModel::UpdateCounter() {
    const auto& cards = _tabs[_selectedTab].Animals;
    auto found = std::ranges::count_if(cards, [](const auto& card) { return !card->IsLocked; });
    // With eight cards of which three are unlocked this gives "3/8".
    Counter = Format("{0}/{1}", found, cards.size());
}

void BookFindsPopupViewModel::SelectItem(BookFindsItemViewModel& item) {
    // Empty before the first selection.
    if (_selectedItem) _selectedItem->IsSelected = false;
    _selectedItem = item;
    item.IsSelected = true;
    ShowSelectedAnimal();
    _chainsViewModel->SelectChain(*item.Chain);
    // Passes on whether the animal is found, so that the large card and the page below it match
    // the new selection.
    _popupAnimator->UpdateState(!item.IsLocked);
}

void BookFindsPopupViewModel::ShowSelectedAnimal() {
    const AnimalConfig& animal = *_selectedItem->EntityConfig;
    bool isFound = _book->IsEntityCollected(animal.Id);
    // An unfound animal gets the first settings, so that its colours don't give away its rarity.
    _animalInfoViewModel->Show(animal, isFound, isFound ? LookOf(animal.Rarity) : _raritySettings.at(0));
}

void BookFindsPopupViewModel::UpdateExploredAnimalMarkers() {
    for (const Tab& tab : _tabs) {
        for (const auto& card : tab.Animals) card->IsWithMarker = _book->HasUncollectedReward(*card->Chain);
        // Built from the markers set just above, so the cards have to come first.
        tab.View->IsWithMarker = std::ranges::any_of(tab.Animals, [](const auto& card) { return *card->IsWithMarker; });
    }
}

void BookFindsPopupViewModel::CollectReward(BookFindsChainItemViewModel& item) {
    // Starts the tear-off and makes the gift unclickable at once, without waiting for the payment.
    item.UpdateStatus(ChainItemStatus::Collected, true);
    // When this call returns, the book already counts the item as collected.
    _findRewards->CollectEntityExplorationReward(item.EntityId, item.Owner()).Forget();
    // Asks the book again, so it has to follow the collection.
    UpdateExploredAnimalMarkers();
    // Gifts of earlier items end here. Only the last one, the animal's own, unveils it.
    if (item.HasNextItem) return;
    _popupAnimator->PlayOpenAnimal();
    // Clears the card's IsLocked, which UpdateCounter needs: "3/8" becomes "4/8".
    _selectedItem->PlayOpenAnimal();
    // Fills the large card again, now with the description's rarity flags and the look of a found
    // animal.
    ShowSelectedAnimal();
    UpdateCounter();
}

void BookFindsPopupViewModel::ToggleDescription() { _popupAnimator->ToggleDescription(); }

void BookFindsPopupViewModel::FindAnimal() {
    // A second click during the closing would otherwise start the search again.
    if (IsClosing) return;
    if (_selectedItem) _search->LeadTo(_selectedItem->EntityConfig->Id);
    Close();
}

}  // namespace game
