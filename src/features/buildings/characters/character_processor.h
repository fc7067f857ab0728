#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class CharacterProductService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEntityMap;
class IEventProvider;
class IToasts;
class IWallet;
class PlayerDataProvider;
class ProducingHelper;
struct ProductConfig;

// Takes the ingredients for an order. Later it drops the products, and the character's rest begins.
class CharacterProcessor final : public IProducingProcessor {
public:
    CharacterProcessor(CharacterProductService& products, PlayerDataProvider& player, ICommandsProcessor& commands,
                       IConfigManager& configs, GameState& state, engine::Lazy<IToasts> toasts, IEntityMap& map,
                       IEventProvider& events, IWallet& wallet, ProducingHelper& helper)
        : _products(products),
          _player(player),
          _commands(commands),
          _configs(configs),
          _state(state),
          _toasts(toasts),
          _map(map),
          _events(events),
          _wallet(wallet),
          _helper(helper) {}

    void SetProduct(std::string productID) override { _productID = std::move(productID); }
    engine::Task<> ProcessStart(EntityPtr entity) override;
    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    const ProductConfig& RequireOrder(const std::string& id) const;
    // If not, it has told the player why.
    bool CanPay(const ProductConfig& order) const;

    CharacterProductService& _products;
    PlayerDataProvider& _player;
    ICommandsProcessor& _commands;
    IConfigManager& _configs;
    GameState& _state;
    engine::Lazy<IToasts> _toasts;
    IEntityMap& _map;
    IEventProvider& _events;
    IWallet& _wallet;
    ProducingHelper& _helper;
    std::string _productID;
};

}  // namespace game
