#pragma once

#include "engine/scene/component.h"

namespace game {

class IEnergyService;

// Shows its object while uses cost energy, and hides it while they are free.
class EnergyPrice final : public engine::Component {
public:
    void Construct(IEnergyService& energy);

    RECORD_FROM(engine::Component, EnergyPrice)

private:
    void OnDestroyed() override;

    IEnergyService* _energy = nullptr;
};

}  // namespace game
