#pragma once

#include <optional>

namespace game {

class GameEntity;

// What the rules of generators need to have shown.
class IEnergyGeneratorDisplay {
public:
    virtual ~IEnergyGeneratorDisplay() = default;

    // False while a courier is still delivering it.
    virtual bool TakesTaps(const GameEntity& generator) const = 0;
    virtual void SendEnergy(const GameEntity& generator, int amount) = 0;
    // Returns how many seconds the view needs for it; empty without a view.
    virtual std::optional<float> PlayDestruction(const GameEntity& generator) = 0;
    // Creates the HUD's button. If there is one, it looks for the generator whose time ends first.
    virtual void ShowButton() = 0;
    virtual void HideButton() = 0;
};

}  // namespace game
