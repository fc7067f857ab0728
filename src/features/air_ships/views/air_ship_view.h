#pragma once

#include "engine/math/vector.h"
#include "features/air_ships/air_ships.h"
#include "features/air_ships/views/flying_level_object_view.h"

namespace game {

class AirShipAnimator;

// The airship of an unlocked paid area. Its id is that of the area.
class AirShipView final : public FlyingLevelObjectView {
public:
    // The anchor is where it hovers.
    void SetData(AirShipPtr airShip, engine::Vector3 anchor);
    std::string Id() const override { return _airShip->AreaId; }
    ShipState State() const { return _airShip->State; }

    void SendShip();
    // Flies home from wherever it is. Ignored while it is at home or on its way there.
    void ReturnShip();

    RECORD_FROM(FlyingLevelObjectView, AirShipView, _animator)

private:
    engine::Ref<AirShipAnimator> _animator;
    AirShipPtr _airShip;
};

}  // namespace game
