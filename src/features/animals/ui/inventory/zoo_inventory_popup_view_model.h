/*
 * Declares a window that shows stored animals through two scroll lists, one of chain tiles and one
 * of animal tiles, and switches between three pages. Construct hands over the services, while the
 * recorded fields bring the templates, the lists and the header settings. The bound properties and
 * button methods are what the layout sees; the private methods fill the lists, order the chains
 * and change pages. Tiles are also kept as Refs beside the lists, so that they can be reached
 * again after they are made.
 */
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/container/injected.h"
#include "engine/math/color.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "features/animals/ui/inventory/inventory_items.h"
#include "features/animals/ui/zoo_window_base.h"

namespace engine {
class ScrollView;
}

namespace game {

class AnimalsInfoService;
class EntityChainService;
class IUiManager;
class RewardAnimationHelper;
class UIViewFactory;
class ZooInventoryService;
struct EntityChain;

// The stored animals: a list of their chains, and behind each its animals. Those taken out gather in the gift.
class ZooInventoryPopupViewModel final : public ZooWindowBase {
public:
    engine::Property<int> AnimalsAmount{this}, AnimalsCapacity{this};
    engine::Property<bool> IsFull{this};
    engine::Property<int> AddSlotsCurrencyValue{this};
    // A plain string rather than a Property: it is one of the recorded fields, like the templates.
    std::string AddSlotsCurrencyIcon;

    // Exactly one property of each line is true.
    engine::Property<bool> IsStateDefault{this}, IsStateAll{this}, IsStateChain{this};
    engine::Property<bool> IsOrderByAmount{this}, IsOrderByRarity{this};

    engine::Property<std::string> ChainHeaderName{this}, ChainHeaderRarityIcon{this};
    engine::Property<engine::Color> ChainHeaderBackgroundColor{this}, ChainHeaderNameColor{this},
        ChainHeaderRarityIconColor{this};

    // Stores addresses, so the six objects have to outlive the window. It hides the Construct of
    // ZooWindowBase, which takes other arguments and is needed as well, because Windows()
    // dereferences a pointer that this one doesn't set.
    void Construct(ZooInventoryService& inventory, const AnimalsInfoService& animals, const EntityChainService& chains,
                   IUiManager& uiManager, RewardAnimationHelper& rewardAnimations, const UIViewFactory& factory) {
        _inventory = &inventory;
        _animals = &animals;
        _chains = &chains;
        _uiManager = &uiManager;
        _rewardAnimations = &rewardAnimations;
        _factory = &factory;
    }

    void Init();
    void SetDefaultStateButtonClick();
    void OrderItemsButtonClick();
    engine::Task<> AddSlotsButtonClick();

    BOUND(AnimalsAmount, AnimalsCapacity, IsFull, AddSlotsCurrencyValue, AddSlotsCurrencyIcon, IsStateDefault,
          IsStateAll, IsStateChain, IsOrderByAmount, IsOrderByRarity, ChainHeaderName, ChainHeaderRarityIcon,
          ChainHeaderBackgroundColor, ChainHeaderNameColor, ChainHeaderRarityIconColor, SetDefaultStateButtonClick,
          OrderItemsButtonClick, AddSlotsButtonClick)
    RECORD_FROM(ZooWindowBase, ZooInventoryPopupViewModel, AddSlotsCurrencyIcon, _allTemplate, _chainTemplate,
                _animalTemplate, _emptyTemplate, _chainList, _animalList, _chainHeaders)

private:
    using Tile = InventoryItemViewModel;
    enum class Page { Default, All, Chain };

    void OnBeforeClose() override;
    // The handler receives the tile as its argument, so it needn't capture a tile that doesn't
    // exist yet when the handler is written.
    Tile& AddTile(const engine::TemplateRef& source, engine::ScrollView& list, std::function<void(Tile&)> onClick);
    void CountAnimals();
    void CreateChain(const EntityChain& chain);
    void ShowPage(Page page);
    void OrderChains();
    // Null shows all.
    void ShowAnimalsOf(const EntityChain* chain);
    void ShowChain(const Tile& chainTile);
    // Takes the Ref by value: a coroutine copies its parameters into its frame, so the handle is
    // still there after a suspension, when the caller's variable may be gone.
    engine::Task<> TakeOut(engine::Ref<Tile> tile);

    engine::TemplateRef _allTemplate, _chainTemplate, _animalTemplate, _emptyTemplate;
    engine::Ref<engine::ScrollView> _chainList, _animalList;
    std::vector<ChainHeaderSettings> _chainHeaders;

    ZooInventoryService* _inventory = nullptr;
    const AnimalsInfoService* _animals = nullptr;
    const EntityChainService* _chains = nullptr;
    IUiManager* _uiManager = nullptr;
    RewardAnimationHelper* _rewardAnimations = nullptr;
    const UIViewFactory* _factory = nullptr;
    engine::Ref<Tile> _allTile;
    std::vector<engine::Ref<Tile>> _chainTiles;  // in the order in which they were made
    std::vector<engine::Ref<Tile>> _animalTiles;
};

}  // namespace game
