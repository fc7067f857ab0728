/*
 * Shows a bubble only while the area is fogged; after that an island and, as long as the area is
 * locked, an airship take over.
 */
#include "map/view/areas/paid_level_area_view.h"

#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/views/paid_area_view.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "map/view/areas/area_air_ships.h"

DEFINE_COMPONENT(game::PaidLevelAreaView)

namespace game {

void PaidLevelAreaView::CreateBubble() {
    if (CurrentState() == State::Unrevealed) CreateUnrevealedBubble();
}

void PaidLevelAreaView::UpdateLevelViewObjects() {
    // This can be called repeatedly: what exists already isn't created again.
    if (!_island) _island = _airShips->CreateIsland(*this);
    if (CurrentState() == State::Locked && !_purchaseAirShip)
        _purchaseAirShip = _airShips->CreatePurchaseAirShip(*this);
}

void PaidLevelAreaView::OnUnlocked() {
    for (const auto& particles : _unlockParticles) particles->Play();
    if (_purchaseAirShip) _purchaseAirShip->Unlock();
    // Without this, the view's state would stay Locked after the unlock.
    UpdateArea();
}

}  // namespace game
