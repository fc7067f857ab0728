#include "features/air_ships/views/air_ship_view.h"

#include "engine/scene/define_component.h"
#include "features/air_ships/views/air_ship_animator.h"

DEFINE_COMPONENT(game::FlyingLevelObjectView)
DEFINE_COMPONENT(game::AirShipView)

namespace game {

void AirShipView::SetData(AirShipPtr airShip, engine::Vector3 anchor) {
    _airShip = std::move(airShip);
    _animator->SetState(_airShip->State, anchor);
}

void AirShipView::SendShip() { _animator->SendShip(); }

void AirShipView::ReturnShip() { _animator->ReturnShip(); }

}  // namespace game
