#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

struct EnergyGeneratorComponent;
struct IUpdatableEntity;

// The entities that fill with energy over time.
class IEnergyGeneratorService {
public:
    virtual ~IEnergyGeneratorService() = default;

    // Those whose lifetime runs, in the order of activation.
    virtual Entities& ActiveGenerators() = 0;
    // False for any other entity, and for one that is active already or waits for a reset.
    virtual bool TryAddAsActive(const EntityPtr& entity) = 0;
    // Empties it into the player's energy. One whose life is over then goes, or waits for a reset.
    virtual void CollectEnergy(EnergyGeneratorComponent& generator, IUpdatableEntity& timer) = 0;
    // The one with the least time left, or null.
    virtual EntityPtr GetGeneratorForTracking() const = 0;
};

// What the offer of a generator does to those that have run out. It takes the one that began to wait last.
class IEnergyGeneratorOfferService {
public:
    virtual ~IEnergyGeneratorOfferService() = default;

    virtual const Entities& WaitingForResetGenerators() const = 0;
    // The main offer brings a new generator instead.
    virtual void OnOfferAccepted(bool isOfferMain) = 0;
    virtual void OnOfferRejected(std::string_view offerId) = 0;
};

}  // namespace game
