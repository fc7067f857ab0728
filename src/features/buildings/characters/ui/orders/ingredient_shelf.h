#pragma once

#include "engine/binding/observable_list.h"
#include "features/buildings/characters/ui/orders/order_items.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class IWallet;
class ProductService;

// The page of the orders window that lists what the player has in stock.
class IInventoryPanel {
public:
    virtual void Init() = 0;
    virtual void Clear() = 0;
    virtual void UpdateResourcesCount() = 0;
    virtual void CloseItemHelpPanel() = 0;

protected:
    ~IInventoryPanel() = default;
};

// Stands in for the harbor's inventory, and lists the products alone.
class IngredientShelf final : public ViewModelBehaviour, public IInventoryPanel {
public:
    engine::ObservableList<OrderItemRewardViewModel> Items;

    void Construct(ProductService& products, IWallet& wallet, IConfigManager& configs) {
        _products = &products;
        _wallet = &wallet;
        _configs = &configs;
    }

    void Init() override { UpdateResourcesCount(); }
    void Clear() override { Items.Clear(); }
    void UpdateResourcesCount() override;
    void CloseItemHelpPanel() override {}

    BOUND(Items)
    RECORD_FROM(ViewModelBehaviour, IngredientShelf)

private:
    ProductService* _products = nullptr;
    IWallet* _wallet = nullptr;
    IConfigManager* _configs = nullptr;
};

}  // namespace game
