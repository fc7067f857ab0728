#pragma once

#include "economy/energy_generators/i_energy_generator_display.h"

namespace game {

class IUIAnimationsManager;
class LiveOpsPanels;

class EnergyGeneratorDisplay final : public IEnergyGeneratorDisplay {
public:
    EnergyGeneratorDisplay(IUIAnimationsManager& flights, LiveOpsPanels& panels) : _flights(flights), _panels(panels) {}

    bool TakesTaps(const GameEntity& generator) const override;
    void SendEnergy(const GameEntity& generator, int amount) override;
    std::optional<float> PlayDestruction(const GameEntity& generator) override;
    void ShowButton() override;
    void HideButton() override;

private:
    IUIAnimationsManager& _flights;
    LiveOpsPanels& _panels;
};

}  // namespace game
