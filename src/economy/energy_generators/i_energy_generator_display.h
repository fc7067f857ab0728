#pragma once

#include <optional>

namespace game {

class GameEntity;

// What the rules of generators have shown.
class IEnergyGeneratorDisplay {
public:
    virtual ~IEnergyGeneratorDisplay() = default;

    // False while it is still being delivered.
    virtual bool TakesTaps(const GameEntity& generator) const = 0;
    virtual void SendEnergy(const GameEntity& generator, int amount) = 0;
    // The seconds that its view needs for that; none without a view.
    virtual std::optional<float> PlayDestruction(const GameEntity& generator) = 0;
    // Makes the HUD's button, or has it look for the generator that ends first.
    virtual void ShowButton() = 0;
    virtual void HideButton() = 0;
};

}  // namespace game
