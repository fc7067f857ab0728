#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "simulation/boosters/booster.h"

// kClass is the name by which a config asks for the class.
namespace game {

class GameState;
class IToasts;
class ICharacterProductService;
class ICommandsProcessor;
class IEnergyService;

// While it lasts, characters make two products an order.
class CharacterProductionBooster final : public Booster {
public:
    static constexpr std::string_view kClass = "CharacterProductionBooster";

    CharacterProductionBooster(const BoosterConfig& config, ICharacterProductService& products)
        : Booster(config), _products(products) {}

private:
    void OnUse() override;

    ICharacterProductService& _products;
};

// While it lasts, actions on the config's kinds of map cost no energy.
class FreeEnergyBooster final : public Booster {
public:
    static constexpr std::string_view kClass = "FreeEnergyBooster";

    FreeEnergyBooster(const BoosterConfig& config, engine::Lazy<IEnergyService> energy)
        : Booster(config), _energy(energy) {}

private:
    void OnUse() override;

    engine::Lazy<IEnergyService> _energy;
};

// Ends the running production of one product source.
class ProductSourceCooldownBooster final : public TargetBooster {
public:
    static constexpr std::string_view kClass = "ProductSourceCooldownBooster";

    ProductSourceCooldownBooster(const BoosterConfig& config, GameState& state, ICommandsProcessor& commands,
                                 engine::Lazy<IToasts> toasts)
        : TargetBooster(config), _state(state), _commands(commands), _toasts(toasts) {}

    void UseOn(GameEntity& target) override;
    // Dropped on anything but a product source, it moves there like any item.
    bool CanUse(const EntityPtr& boosterEntity, const EntityPtr& target) override;
    void ShowRefusal() override;
    bool IsTargetValid(const GameEntity& entity) const override;
    Entities FindTargets() const override;
    // The one with the longest wait.
    EntityPtr SelectEntity(const Entities& candidates) const override;

private:
    GameState& _state;
    ICommandsProcessor& _commands;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
