#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model.h"

namespace game {

class IConfigManager;
struct FixedCollectionConfig;
struct ProductConfig;

// The items in the lists of the orders window.

// A picture and an amount: an ingredient of a recipe, or the content of a parcel.
class OrderItemRewardViewModel : public ViewModel {
public:
    engine::Property<std::string> ResourceID{this};
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> ResourceAmount{this};

    BOUND(ResourceID, ResourceIcon, ResourceAmount)
    RECORD_FROM(ViewModel, OrderItemRewardViewModel)
};

void ShowAmounts(engine::ObservableList<OrderItemRewardViewModel>& list, const RewardEntries& entries,
                 const IConfigManager& configs);

// The order of one character.
class OrderItemViewModel : public ViewModel {
public:
    EntityPtr Entity;
    const ProductConfig* Product = nullptr;
    const FixedCollectionConfig* RewardCollection = nullptr;

    engine::Property<std::string> ResourceIcon{this};
    engine::Property<std::string> CharacterIcon{this};
    engine::Property<bool> StatusIsPreOrder{this};  // the player can start it now
    engine::Property<bool> StatusIsInProgress{this};
    engine::Property<bool> StatusIsReady{this};
    engine::Property<bool> StatusIsWaiting{this};  // another neighbour must finish first
    engine::Property<bool> IsSelected{this};
    engine::Property<bool> BoostedProduction{this};
    engine::Property<bool> IsTransparent{this};
    engine::Event<> Clicked;

    void ItemClick() { Clicked(); }

    BOUND(ResourceIcon, CharacterIcon, StatusIsPreOrder, StatusIsInProgress, StatusIsReady, StatusIsWaiting, IsSelected,
          BoostedProduction, IsTransparent, ItemClick)
    RECORD_FROM(ViewModel, OrderItemViewModel)
};

enum class OrderIngredientStatus { InProgress, Enough, Transparent };
ENUM_NAMES(OrderIngredientStatus, InProgress, Enough, Transparent)

// How much of one ingredient the selected order needs, and how much the player has.
class OrderIngredientItemViewModel : public ViewModel {
public:
    std::string ResourceId;

    engine::Property<std::string> ResourceIcon{this};
    engine::Property<bool> ShowResourceAmount{this};
    engine::Property<int> ResourceCurrentAmount{this};
    engine::Property<int> ResourceRequiredAmount{this};
    engine::Property<OrderIngredientStatus> Status{this};
    engine::Event<> Wanted;

    void Find() { Wanted(); }

    BOUND(ResourceIcon, ShowResourceAmount, ResourceCurrentAmount, ResourceRequiredAmount, Status, Find)
    RECORD_FROM(ViewModel, OrderIngredientItemViewModel)
};

// An order that the player may get some time. A tap shows its ingredients in a bubble.
class RecipeItemViewModel : public ViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<bool> IsOpened{this};
    engine::Property<int> RequiredLevel{this};
    engine::Property<bool> IsBubbleShown{this};
    engine::ObservableList<OrderItemRewardViewModel> Ingredients;
    engine::Event<> Clicked;

    void ItemClick() { Clicked(); }

    BOUND(ResourceIcon, IsOpened, RequiredLevel, IsBubbleShown, Ingredients, ItemClick)
    RECORD_FROM(ViewModel, RecipeItemViewModel)
};

}  // namespace game
