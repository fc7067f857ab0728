#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct EnergyGeneratorComponent;
struct IUpdatableEntity;

// The entities that produce energy over time.
class IEnergyGeneratorService {
public:
    virtual ~IEnergyGeneratorService() = default;

    // The generators whose lifetime is running, in the order in which they were activated.
    virtual Entities& ActiveGenerators() = 0;
    // False for other entities, and for a generator that is active already or waits for a reset.
    virtual bool TryAddAsActive(const EntityPtr& entity) = 0;
    // Gives the player the energy in it. If its lifetime is over, it then disappears, or waits for a reset.
    virtual void CollectEnergy(EnergyGeneratorComponent& generator, IUpdatableEntity& timer) = 0;
    // The generator with the least time left, or null.
    virtual EntityPtr GetGeneratorForTracking() const = 0;
};

// What the generator offer does with generators whose lifetime is over. It resets the last one of them.
class IEnergyGeneratorOfferService {
public:
    virtual ~IEnergyGeneratorOfferService() = default;

    virtual const Entities& WaitingForResetGenerators() const = 0;
    // The main offer gives a new generator instead of resetting one.
    virtual void OnOfferAccepted(bool isOfferMain) = 0;
    virtual void OnOfferRejected(std::string_view offerId) = 0;
};

}  // namespace game
