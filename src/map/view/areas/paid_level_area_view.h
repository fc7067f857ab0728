/*
 * Declares the view that gives a paid area an island and a purchase airship, where the locked
 * state has no bubble of its own.
 */
#pragma once

#include <vector>

#include "map/view/areas/level_area_view.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class AreaAirShips;
class PaidAreaView;
class PaidIslandLevelObjectView;

// The view of an area that an airship offers.
class PaidLevelAreaView final : public LevelAreaView {
public:
    void Construct(AreaAirShips& airShips) { _airShips = &airShips; }
    void UpdateLevelViewObjects() override;

private:
    void CreateBubble() override;
    void OnUnlocked() override;

    std::vector<engine::Ref<engine::ParticleSystem>> _unlockParticles;

    // Null until Construct has run, which must be before UpdateLevelViewObjects.
    AreaAirShips* _airShips = nullptr;
    engine::Ref<PaidIslandLevelObjectView> _island;
    engine::Ref<PaidAreaView> _purchaseAirShip;

    RECORD_FROM(LevelAreaView, PaidLevelAreaView, _unlockParticles)
};

}  // namespace game
