#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/characters/ui/orders/order_items.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/utils/time_info.h"
#include "save/wallet/inventory.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class ItemList;
class Object;
class ParticleSystem;
}  // namespace engine

namespace game {

class InventoryViewModel;
class TabGroup;
struct CharacterOrdersServices;
struct ProductConfig;
struct SplineHandler;

// The neighbours' orders, all recipes, and what the player has in stock. character_orders_commands.cpp has what its
// buttons do.
class CharacterOrdersPopupViewModel : public AnimatedWindowBase, public engine::IUpdated {
public:
    enum class Tab { Orders = 1, Recipes = 2, Ingredients = 3 };

    engine::ObservableList<OrderItemViewModel> Orders;
    engine::ObservableList<RecipeItemViewModel> Recipes;

    // ---- the selected order
    engine::Property<bool> IsAnyOrderSelected{this};
    engine::Property<int> OrderNumber{this};
    engine::Property<std::string> CurrentCharacterIcon{this};
    engine::Property<std::string> CurrentRecipeIcon{this};
    engine::Property<std::string> CurrentRecipeName{this};  // a text's key
    engine::ObservableList<OrderIngredientItemViewModel> Ingredients;
    engine::ObservableList<OrderItemRewardViewModel> Rewards;
    engine::Property<bool> IsCurrentRecipeInStatePreOrder{this};
    engine::Property<bool> IsCurrentRecipeInStateProgress{this};
    engine::Property<bool> IsCurrentRecipeInStateReady{this};
    engine::Property<bool> IsCurrentRecipeWaiting{this};  // another neighbour must finish first
    engine::Property<bool> IsCanStartCurrentOrder{this};
    engine::Property<TimeInfo> Time{this};
    engine::Property<bool> CanCompleteRecipeFree{this};
    engine::Property<int> CurrencyCount{this};
    engine::Property<std::string> CurrencyIcon{this};
    engine::Property<bool> IsDecoratingEnable{this};
    engine::Property<bool> HasNewDecoration{this};

    // ---- help that is active now
    engine::Property<bool> BoostedProduction{this};
    engine::Property<engine::TimeSpan> BoostTimeLeft{this};
    engine::Property<bool> IsLiveOpsActive{this};
    engine::Property<engine::TimeSpan> LiveOpsTimer{this};

    void Construct(CharacterOrdersServices& services) { _services = &services; }
    // With null, or a character without an order, the first order is selected.
    void Init(const EntityPtr& selectedCharacter);
    void SelectTab(Tab tab);
    void SelectOrderItem(OrderItemViewModel* item);
    bool IsCanStartOrder(const OrderItemViewModel& item) const;

    engine::Task<> CreateButtonClick();
    engine::Task<> CompleteButtonClick();
    engine::Task<> CollectButtonClick();
    void TabOrdersButtonClick() { SelectTab(Tab::Orders); }
    void TabRecipesButtonClick() { SelectTab(Tab::Recipes); }
    void TabIngredientsButtonClick() { SelectTab(Tab::Ingredients); }
    void OpenDecorationWindow();

    void OnUpdate() override;

    BOUND(Orders, Recipes, IsAnyOrderSelected, OrderNumber, CurrentCharacterIcon, CurrentRecipeIcon, CurrentRecipeName,
          Ingredients, Rewards, IsCurrentRecipeInStatePreOrder, IsCurrentRecipeInStateProgress,
          IsCurrentRecipeInStateReady, IsCurrentRecipeWaiting, IsCanStartCurrentOrder, Time, CanCompleteRecipeFree,
          CurrencyCount, CurrencyIcon, IsDecoratingEnable, HasNewDecoration, BoostedProduction, BoostTimeLeft,
          IsLiveOpsActive, LiveOpsTimer, CreateButtonClick, CompleteButtonClick, CollectButtonClick,
          TabOrdersButtonClick, TabRecipesButtonClick, TabIngredientsButtonClick, OpenDecorationWindow)
    RECORD_FROM(AnimatedWindowBase, CharacterOrdersPopupViewModel, _tabs, _inventory, _ingredientRows, _flightTarget,
                IngredientsReachParticles)

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;

    void Clear();
    void OnNewOrder(const EntityPtr& character);
    void AddOrder(const EntityPtr& character);
    // Whether another neighbour must finish before this one can start.
    bool IsWaiting(const GameEntity& character) const;
    void AddRecipe(const ProductConfig& recipe);
    void ShowRecipeBubble(const RecipeItemViewModel* shown);
    void UpdateHelps();
    void UpdateCurrentOrderData();
    void ShowIngredients(const ProductConfig& order);
    void FindIngredient(const std::string& id);
    void UpdateOrders();
    void SendIngredients();
    // The selected order if it is in this phase and the window takes taps; else null.
    OrderItemViewModel* SelectedIn(OrderPhase phase) const;

    engine::Ref<TabGroup> _tabs;
    engine::Ref<InventoryViewModel> _inventory;
    engine::Ref<engine::ItemList> _ingredientRows;
    engine::Ref<engine::Object> _flightTarget;
    engine::Ref<engine::ParticleSystem> IngredientsReachParticles;

    CharacterOrdersServices* _services = nullptr;
    engine::Ref<OrderItemViewModel> _selected;
    std::vector<std::shared_ptr<SplineHandler>> _flights;
    std::string _skipCurrency;
    std::string _wardrobeToOpen;          // the id of the character whose wardrobe opens next
    DisposableCollection _subscriptions;  // only while the window is open
};

}  // namespace game
