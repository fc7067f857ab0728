/*
 * Runs the window where a player gives one animal and receives another. The left list holds the
 * animals to give and is filtered by rarity tabs; the right list is rebuilt for whichever left
 * animal is chosen. Nearly every change of tab or choice passes through UnselectAnimals, which
 * empties the right list and the panels. A confirmed trade goes to the exchange service, whose
 * AnimalExchanged event leads back to OnExchanged, where the amounts and tabs are refreshed.
 */
#include "features/animals/ui/exchange/aviary_exchange_animal_popup_view_model.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/exchange/animals_exchange_service.h"
#include "features/animals/ui/exchange/aviary_confirm_exchange_animal_popup_view_model.h"
#include "features/animals/ui/zoo_windows.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::AviaryExchangeAnimalPopupViewModel)

namespace game {

using namespace engine;

void AviaryExchangeAnimalPopupViewModel::Init() {
    UnselectAnimals();
    // Removing first keeps a single handler when Init runs again; two would process every trade
    // twice.
    _exchange->AnimalExchanged.RemoveAllOf(*this);
    _exchange->AnimalExchanged.Add(*this, [this] { OnExchanged(); });
    CreateAnimalsToExchange();

    _tabItemsRoot->DestroyChildren();
    _tabs.clear();
    // The null rarity marks the tab that is not tied to one rarity.
    CreateTab(kAllTabId, nullptr);
    for (AnimalRarity rarity : {AnimalRarity::Common, AnimalRarity::Rare, AnimalRarity::Epic})
        CreateTab(ToText(rarity), &_animals->GetAnimalRarityDescriptionConfig(rarity));
    // The left items and the tabs must both exist by now, since selecting a tab walks through the
    // two lists.
    SelectTab(kAllTabId);
    UpdateTabs();
}

void AviaryExchangeAnimalPopupViewModel::OnBeforeClose() {
    _exchange->AnimalExchanged.RemoveAllOf(*this);
    _exchange->RewardObject = nullptr;
    // OnExchanged only caches the reward object; its rewards are spawned when the window closes.
    rewardObjectUIController->SpawnWorldRewardsAndDestroy();
}

// ---- the lists

void AviaryExchangeAnimalPopupViewModel::CreateAnimalsToExchange() {
    _leftItemsRoot->DestroyChildren();
    _leftItems.clear();
    for (const auto& [id, count] : _exchange->GetAnimalsToExchange()) {
        auto& item = _factory->Create<Item>(_leftItemTemplate, *_leftItemsRoot);
        item.Init(_animals->GetAnimalConfig(id), count, nullptr);
        item.Clicked.Add(*this, [this](Item& clicked) { SelectAnimalToExchange(clicked); });
        _leftItems.push_back(item);
    }
    // Sorts by rising rarity and keeps the service's order among equals: ranks 2, 0, 0 become 0,
    // 0, 2 with both zeros in their first order.
    std::ranges::stable_sort(_leftItems, {}, [](const Ref<Item>& item) { return item->Config->Rarity; });
    // Sorting moved only the references. Sending each object to the end in turn gives the objects
    // on screen the same order.
    for (const auto& item : _leftItems) item->Owner().MoveToLast();
}

// Appends to the right list without clearing it, so UnselectAnimals has to run first.
void AviaryExchangeAnimalPopupViewModel::CreateAnimalsToReceive(const std::string& givenId) {
    for (const std::string& id : _exchange->GetAnimalsToReceiveForExchange(givenId)) {
        const AnimalsCollectionConfig& collection = _exchange->GetAnimalsCollectionConfig(id);
        const AnimalConfig& animal = _animals->GetAnimalConfig(collection.AnimalId);
        // Leaves out animals that the service says cannot be received, so the right list may end
        // up empty.
        if (!_exchange->CanReceiveAnimal(animal)) continue;
        auto& item = _factory->Create<Item>(_rightItemTemplate, *_rightItemsRoot);
        item.Init(animal, 1, &collection);
        item.Clicked.Add(*this, [this](Item& clicked) {
            _animalToReceivePanel->Select(clicked);
            ShowSelection();
        });
        _rightItems.push_back(item);
    }
    // Falling order, the reverse of the left list, so the rarest animal comes first and supplies
    // the tab icon. With an empty list the icon keeps its earlier value.
    std::ranges::stable_sort(_rightItems, std::greater(), [](const Ref<Item>& item) { return item->Config->Rarity; });
    for (const auto& item : _rightItems) item->Owner().MoveToLast();
    if (!_rightItems.empty()) RightTabIcon = _rightItems.front()->RarityDescriptionConfig->IconPath;
}

// ---- the tabs

void AviaryExchangeAnimalPopupViewModel::CreateTab(const std::string& id,
                                                   const AviaryAnimalRarityDescriptionConfig* rarity) {
    // Settings are looked up before anything is created, so a tab without settings throws and
    // leaves no half-made tab behind.
    auto settings = std::ranges::find(_tabItemsSettings, id, &ExchangeTabSettings::TabId);
    if (settings == _tabItemsSettings.end())
        throw std::out_of_range(Format("_tabItemsSettings lacks the tab {0}.", id));
    auto& tab = _factory->Create<ExchangeTabItemViewModel>(_tabTemplate, *_tabItemsRoot);
    tab.Init(*settings, rarity);
    tab.Clicked.Add(*this, [this](ExchangeTabItemViewModel& clicked) { SelectTab(clicked.Id); });
    _tabs.push_back(tab);
}

void AviaryExchangeAnimalPopupViewModel::SelectTab(std::string_view tabId) {
    // OnExchanged passes _selectedTabId itself, so tabId may view the very string that is assigned
    // here. The copy is made first, and tabId is not read afterwards.
    _selectedTabId = std::string(tabId);
    // The chosen animal may not belong to the new tab, so the choice is dropped before the items
    // are hidden.
    UnselectAnimals();
    for (const auto& tab : _tabs) {
        tab->IsSelected = tab->Id == _selectedTabId;
        // Every tab gets its flag updated, but just the selected one decides which items are
        // visible.
        if (!*tab->IsSelected) continue;
        // Items with an amount of 0 stay in the list and are merely hidden, which lets a trade
        // change amounts without rebuilding it.
        auto isShown = [&tab](const Ref<Item>& item) { return tab->Holds(*item) && *item->Amount > 0; };
        for (const auto& item : _leftItems) item->Owner().SetActive(isShown(item));
        AreAnimalsToExchangeExist = std::ranges::any_of(_leftItems, isShown);
    }
}

void AviaryExchangeAnimalPopupViewModel::UpdateTabs() {
    for (const auto& tab : _tabs) {
        tab->ContainsAnimals = std::ranges::any_of(
            _leftItems, [&tab](const Ref<Item>& item) { return tab->Holds(*item) && *item->Amount > 0; });
    }
}

// ---- the trade

void AviaryExchangeAnimalPopupViewModel::SelectAnimalToExchange(Item& item) {
    // A second tap on the chosen animal changes nothing; without this return it would discard the
    // right-hand choice and rebuild the list.
    if (*item.IsSelected) return;
    // Clears the right list that CreateAnimalsToReceive is about to fill.
    UnselectAnimals();
    _animalToExchangePanel->Select(item);
    CreateAnimalsToReceive(item.Config->Id);
    ShowSelection();
}

void AviaryExchangeAnimalPopupViewModel::UnselectAnimals() {
    // The panels let go of their items before the right-hand objects are destroyed.
    _animalToExchangePanel->Unselect();
    _animalToReceivePanel->Unselect();
    _rightItemsRoot->DestroyChildren();
    _rightItems.clear();
    ShowSelection();
}

void AviaryExchangeAnimalPopupViewModel::ShowSelection() {
    IsLeftAnimalSelected = *_animalToExchangePanel->IsSelected;
    IsRightAnimalSelected = *_animalToReceivePanel->IsSelected;
    // The right side alone is enough, because right items exist only after a left animal has been
    // chosen.
    IsExchangeButtonActive = *IsRightAnimalSelected;
}

Task<> AviaryExchangeAnimalPopupViewModel::ExchangeButtonClick() {
    if (IsClosing || !*IsExchangeButtonActive) co_return;
    // Ids are copied before the await, since the selection can change while the window opens. The
    // given one is an animal id, the received one a collection id, as Init of the confirmation
    // expects.
    const std::string given = _animalToExchangePanel->AnimalItemView->Config->Id;
    const std::string received = _animalToReceivePanel->AnimalItemView->CollectionConfig->Id;
    auto question = co_await _uiManager->ShowInstanceAsync<AviaryConfirmExchangeAnimalPopupViewModel>();
    // The cancel action is empty, as cancelling changes nothing here. The confirm action captures
    // the service pointer and not this window.
    question->Init(given, received, {},
                   [exchange = _exchange, given, received] { exchange->ExchangeAnimals(given, received); });
}

void AviaryExchangeAnimalPopupViewModel::OnExchanged() {
    rewardObjectUIController->CacheRewardObject(_exchange->RewardObject);
    // Must be read before UnselectAnimals below, which clears the panel that holds the received
    // animal.
    if (Ref<Item> received = _animalToReceivePanel->AnimalItemView)
        _rewardAnimations->PlayRewardClaimAnimation(_animalToReceivePanel->Owner(), rewardObjectUIController.Get(),
                                                    received->Config->Id, 1);

    UnselectAnimals();
    const auto owned = _exchange->GetAnimalsToExchange();
    for (const auto& item : _leftItems) {
        const int* count = owned.Find(item->Config->Id);
        // An animal missing from the new list has none left to give and gets 0, so the tab refresh
        // below hides it.
        item->Amount = count ? *count : 0;
    }
    // Reselecting the same tab applies the new amounts to the visible items, so it has to follow
    // the loop.
    SelectTab(_selectedTabId);
    UpdateTabs();
}

Task<> AviaryExchangeAnimalPopupViewModel::ShowTutorialButtonClick() { return Windows().ShowHelp("ExchangeAnimal"); }

// Finds a left item within a tab. An empty animalId accepts the first item that the tab holds; the
// result is null when the tab or the animal is not found.
ExchangeAnimalItemViewModel* AviaryExchangeAnimalPopupViewModel::GetAnimalToExchange(std::string_view animalId,
                                                                                     std::string_view tabId) const {
    for (const auto& tab : _tabs) {
        if (tab->Id != tabId) continue;
        for (const auto& item : _leftItems) {
            if (tab->Holds(*item) && (animalId.empty() || item->Config->Id == animalId)) return item.Get();
        }
    }
    return nullptr;
}

ExchangeAnimalItemViewModel* AviaryExchangeAnimalPopupViewModel::GetAnimalToReceive(std::string_view animalId) const {
    // With no id given, the last item is taken, which is one of the lowest rarity because the list
    // is in falling order.
    if (animalId.empty()) return _rightItems.empty() ? nullptr : _rightItems.back().Get();
    for (const auto& item : _rightItems) {
        if (item->Config->Id == animalId) return item.Get();
    }
    return nullptr;
}

}  // namespace game
