#pragma once

namespace game {

struct EnergyGeneratorComponent;
struct IUpdatableEntity;

// The entities that fill with energy over time.
class IEnergyGeneratorService {
public:
    virtual ~IEnergyGeneratorService() = default;

    // Empties it into the player's energy.
    virtual void CollectEnergy(EnergyGeneratorComponent& generator, IUpdatableEntity& timer) = 0;
};

class NoEnergyGenerators final : public IEnergyGeneratorService {
public:
    void CollectEnergy(EnergyGeneratorComponent&, IUpdatableEntity&) override {}
};

}  // namespace game
