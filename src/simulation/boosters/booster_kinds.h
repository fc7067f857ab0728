#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "simulation/boosters/booster.h"

// In each class, kClass is the name that configs use for it.
namespace game {

class GameState;
class IToasts;
class ICharacterProductService;
class ICommandsProcessor;
class IEnergyService;

// While it works, each order gives two of the character's products.
class CharacterProductionBooster final : public Booster {
public:
    static constexpr std::string_view kClass = "CharacterProductionBooster";

    CharacterProductionBooster(const BoosterConfig& config, ICharacterProductService& products)
        : Booster(config), _products(products) {}

private:
    void OnUse() override;

    ICharacterProductService& _products;
};

// While it works, actions on the config's kinds of map cost no energy.
class FreeEnergyBooster final : public Booster {
public:
    static constexpr std::string_view kClass = "FreeEnergyBooster";

    FreeEnergyBooster(const BoosterConfig& config, engine::Lazy<IEnergyService> energy)
        : Booster(config), _energy(energy) {}

private:
    void OnUse() override;

    engine::Lazy<IEnergyService> _energy;
};

// Ends the present production of one product source.
class ProductSourceCooldownBooster final : public TargetBooster {
public:
    static constexpr std::string_view kClass = "ProductSourceCooldownBooster";

    ProductSourceCooldownBooster(const BoosterConfig& config, GameState& state, ICommandsProcessor& commands,
                                 engine::Lazy<IToasts> toasts)
        : TargetBooster(config), _state(state), _commands(commands), _toasts(toasts) {}

    void UseOn(GameEntity& target) override;
    // If it is dropped on anything else, it moves there like any item.
    bool CanUse(const EntityPtr& boosterEntity, const EntityPtr& target) override;
    void ShowRefusal() override;
    bool IsTargetValid(const GameEntity& entity) const override;
    Entities FindTargets() const override;
    // The source with the longest wait.
    EntityPtr SelectEntity(const Entities& candidates) const override;

private:
    GameState& _state;
    ICommandsProcessor& _commands;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
