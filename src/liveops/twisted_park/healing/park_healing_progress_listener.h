#pragma once

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/live_ops_initializer.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class IEventRouter;
class ITwistedParkVariantService;
class ParkHealingLiveOpsService;

// Gives points for each healing item that the player gets.
class ParkHealingProgressListener final : public IStartedWithLiveOps {
public:
    ParkHealingProgressListener(IEventRouter& events, ParkHealingLiveOpsService& parkHealing,
                                const ITwistedParkVariantService& variants)
        : _events(events), _parkHealing(parkHealing), _variants(variants) {}
    ~ParkHealingProgressListener() override { _subscriptions.Dispose(); }

    void Initialize() override;

private:
    // Returns how many points counted.
    int Count(const Entities& entities) const;
    // 0 if it isn't a healing item, or lies where the player can't use it.
    int PointsFor(const GameEntity& entity) const;

    IEventRouter& _events;
    const ParkHealingLiveOpsService& _parkHealing;
    const ITwistedParkVariantService& _variants;
    DisposableCollection _subscriptions;
};

}  // namespace game
