/*
 * Runs the inventory's window: a list of chains, a list of stored animals, and the moves between
 * its pages. Init builds all the tiles at once, and the pages then merely show, hide or reorder
 * them. Taking an animal out goes through the service, after which the tiles and counts are
 * corrected in place instead of being rebuilt. The rewards gathered that way are spawned when the
 * window closes.
 */
#include "features/animals/ui/inventory/zoo_inventory_popup_view_model.h"

#include <algorithm>
#include <functional>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/animals/animals_info_service.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "features/animals/ui/inventory/zoo_inventory_add_slots_popup_view_model.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::ZooInventoryPopupViewModel)

namespace game {

using namespace engine;

void ZooInventoryPopupViewModel::Init() {
    AddSlotsCurrencyValue = _inventory->SlotsBuyPrice();
    IsOrderByAmount = true;
    IsOrderByRarity = false;
    CountAnimals();

    _chainList->Content->Owner().DestroyChildren();
    _animalList->Content->Owner().DestroyChildren();
    // The lists of references go together with the objects, or they would still name tiles that
    // were just destroyed.
    _chainTiles.clear();
    _animalTiles.clear();

    // A null chain means all animals in ShowAnimalsOf.
    _allTile = AddTile(_allTemplate, *_chainList, [this](Tile&) { ShowAnimalsOf(nullptr); });
    _allTile->Amount = *AnimalsAmount;
    for (const std::string& id : _inventory->GetItems()) {
        const EntityChain* chain = _chains->GetChainOfEntity(id);
        // CreateChain adds every stored animal of a chain at once, so a second call for the same
        // chain would show them twice. Ids without a chain get no tile.
        if (chain && std::ranges::none_of(_chainTiles, [chain](const Ref<Tile>& tile) { return tile->Chain == chain; }))
            CreateChain(*chain);
    }
    // One empty tile for each slot that a purchase would add, and a tap on any of them opens the
    // same offer.
    for (int slot = 0; slot < _inventory->SlotsToBuyAmount(); ++slot)
        AddTile(_emptyTemplate, *_animalList, [this](Tile&) { AddSlotsButtonClick().Forget(); });
    // Comes last, since the ordering needs the finished chain tiles and their amounts.
    SetDefaultStateButtonClick();
}

void ZooInventoryPopupViewModel::OnBeforeClose() {
    _inventory->RewardObject = nullptr;
    // Spawns what TakeOut has cached, so the animals taken out reach the world as the window
    // closes.
    rewardObjectUIController->SpawnWorldRewardsAndDestroy();
}

// The handler is tied to this window, and the new tile becomes a child of the list's content.
InventoryItemViewModel& ZooInventoryPopupViewModel::AddTile(const TemplateRef& source, ScrollView& list,
                                                            std::function<void(Tile&)> onClick) {
    auto& tile = _factory->Create<Tile>(source, list.Content->Owner());
    tile.Clicked.Add(*this, std::move(onClick));
    return tile;
}

void ZooInventoryPopupViewModel::CreateChain(const EntityChain& chain) {
    Tile& chainTile = AddTile(_chainTemplate, *_chainList, [this](Tile& clicked) { ShowChain(clicked); });
    // The chain's last animal stands for the whole chain, so its rarity also serves for the
    // sorting and the header.
    chainTile.Init(_animals->GetAnimalConfig(chain.Top()->Id), chain);
    _chainTiles.push_back(chainTile);

    // Walks the chain and not the inventory, so the tiles follow the chain's steps whatever the
    // order of storage. For a chain of a then b, stored as b, a, b, the tiles are a, b, b and the
    // chain's Amount is 3.
    for (const GameEntityConfig* step : chain.EntityConfigs) {
        if (!step) continue;
        for (auto stored = std::ranges::count(_inventory->GetItems(), step->Id); stored > 0; --stored) {
            Tile& tile = AddTile(_animalTemplate, *_animalList, [this](Tile& clicked) { TakeOut(clicked).Forget(); });
            tile.Init(_animals->GetAnimalConfig(step->Id), chain);
            _animalTiles.push_back(tile);
            chainTile.Amount = *chainTile.Amount + 1;
        }
    }
}

void ZooInventoryPopupViewModel::ShowPage(Page page) {
    IsStateDefault = page == Page::Default;
    IsStateAll = page == Page::All;
    IsStateChain = page == Page::Chain;
    // Both lists return to the same place, so a page does not open at the scroll position of the
    // one before.
    _chainList->SetNormalizedPosition({0, 1});
    _animalList->SetNormalizedPosition({0, 1});
}

void ZooInventoryPopupViewModel::SetDefaultStateButtonClick() {
    ShowPage(Page::Default);
    OrderChains();
}

void ZooInventoryPopupViewModel::OrderItemsButtonClick() {
    // The second line reads the value just set here, so exactly one flag is true afterwards: by
    // amount becomes by rarity, and the next tap turns it back.
    IsOrderByRarity = *IsOrderByAmount;
    IsOrderByAmount = !*IsOrderByRarity;
    OrderChains();
}

void ZooInventoryPopupViewModel::OrderChains() {
    // Sorts a copy, so that _chainTiles keeps the order of creation and the stable sort falls back
    // on it for equal keys. Amounts of 2, 5, 2 are shown as 5, 2, 2, with the earlier 2 first.
    auto ordered = _chainTiles;
    std::ranges::stable_sort(ordered, std::greater(), [this](const Ref<Tile>& tile) {
        return *IsOrderByAmount ? *tile->Amount : static_cast<int>(tile->Animal->Rarity);
    });
    // Moving each tile to the end in turn leaves them in sorted order. The tile for all animals is
    // not moved and so stays ahead of them.
    for (const auto& tile : ordered) tile->Owner().MoveToLast();
}

void ZooInventoryPopupViewModel::ShowAnimalsOf(const EntityChain* chain) {
    ShowPage(chain ? Page::Chain : Page::All);
    // Tiles are hidden, not destroyed, so changing pages needs no rebuilding.
    for (const auto& tile : _animalTiles) tile->Owner().SetActive(!chain || tile->Chain == chain);
}

void ZooInventoryPopupViewModel::ShowChain(const Tile& chainTile) {
    ShowAnimalsOf(chainTile.Chain);
    const AnimalRarity rarity = chainTile.Animal->Rarity;
    ChainHeaderName = static_cast<const EntityChainConfig*>(chainTile.Chain->Config)->Name;
    ChainHeaderRarityIcon = _animals->GetAnimalRarityDescriptionConfig(rarity).IconPath;
    auto header = std::ranges::find(_chainHeaders, rarity, &ChainHeaderSettings::Rarity);
    // Each rarity that a chain tile can have needs an entry in the header settings.
    if (header == _chainHeaders.end()) throw std::out_of_range(Format("_chainHeaders lacks the rarity {0}.", rarity));
    ChainHeaderBackgroundColor = header->BackgroundColor;
    ChainHeaderNameColor = header->NameColor;
    ChainHeaderRarityIconColor = header->RarityIconColor;
}

// The tile is taken by value as a Ref, because the coroutine goes on after the click handler has
// returned.
Task<> ZooInventoryPopupViewModel::TakeOut(Ref<Tile> tile) {
    if (IsClosing) co_return;
    const std::string id = tile->Animal->Id;
    co_await _inventory->ExtractAnimal(id);
    // The tile may have been destroyed during the wait, and everything below needs it.
    if (!tile) co_return;

    CountAnimals();
    _allTile->Amount = *AnimalsAmount;
    // Kept by the controller until OnBeforeClose.
    rewardObjectUIController->CacheRewardObject(_inventory->RewardObject);
    // Starts from the tile's object, so it has to come before that object is destroyed below.
    _rewardAnimations->PlayRewardClaimAnimation(tile->Owner(), rewardObjectUIController.Get(), id, 1);

    for (const auto& chainTile : _chainTiles) {
        if (chainTile->Chain != tile->Chain) continue;
        chainTile->Amount = *chainTile->Amount - 1;
        // The last animal takes its chain's tile with it: an Amount of 1 becomes 0 and the tile
        // goes.
        if (*chainTile->Amount == 0) chainTile->Owner().Destroy();
    }
    tile->Owner().Destroy();
    // A reference to a destroyed tile equals null. Erasing waits until here because removing
    // entries inside the loop would upset its iteration.
    std::erase(_chainTiles, nullptr);
    std::erase(_animalTiles, nullptr);
}

Task<> ZooInventoryPopupViewModel::AddSlotsButtonClick() {
    auto offer = co_await _uiManager->ShowInstanceAsync<ZooInventoryAddSlotsPopupViewModel>();
    // Runs after a purchase and renews the amount, the capacity and IsFull; the tiles stay as they
    // are.
    offer->Init([this] { CountAnimals(); });
}

void ZooInventoryPopupViewModel::CountAnimals() {
    AnimalsAmount = static_cast<int>(_inventory->GetItems().size());
    AnimalsCapacity = _inventory->GetCapacity();
    IsFull = _inventory->IsFilled();
}

}  // namespace game
