#pragma once

#include "engine/scene/component.h"

namespace game {

class IConfigManager;
class IEnergyService;

// Shows the picture of the energy that the loaded map uses.
class EnergyIcon final : public engine::Component {
public:
    void Construct(const IEnergyService& energy, const IConfigManager& configs);

private:
    void OnEnabled() override;

    const IEnergyService* _energy = nullptr;
    const IConfigManager* _configs = nullptr;
    RECORD_FROM(engine::Component, EnergyIcon)
};

}  // namespace game
