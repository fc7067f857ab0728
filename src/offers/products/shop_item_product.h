#pragma once

#include "offers/products/game_product.h"

namespace game {

class GameState;
class ICommandsProcessor;
struct PurchasesShopItemConfig;

// A pack of the gem jar.
class ShopItemProduct final : public GameProduct {
public:
    ShopItemProduct(const PurchasesShopItemConfig& config, ICommandsProcessor& commands, GameState& state);

    const PurchasesShopItemConfig& ItemConfig;

    bool CanAdd() const override { return true; }
    engine::Task<> AddReward() override;

private:
    ICommandsProcessor& _commands;
    GameState& _state;
};

}  // namespace game
