#pragma once

#include "engine/scene/component.h"

namespace game {

class IConfigManager;
class IEnergyService;

// Gives the image of its object the picture of the loaded map's energy.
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
