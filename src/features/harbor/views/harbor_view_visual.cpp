/*
 * Mirrors the harbor service's ships on the map. Init makes a buoy for each mooring; after that,
 * UpdateData adds pictures for ships that have been opened and lets FollowShip compare each
 * picture with its ship. A difference in slots swaps the picture, and a difference in state makes
 * ship and buoy play opposite parts: one leaves as the other appears.
 */
#include "features/harbor/views/harbor_view_visual.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/harbor/harbor_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::HarborViewVisual)

namespace game {

using namespace engine;

void HarborViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    // Takes the ships out of the hut's sorting group: they pass before and behind other things.
    shipPositionsParent->SetParent(view.VisualRoot.Get(), false);
    for (const auto& mooring : shipPositions)
        SpawnedBuoys.push_back(buoyTemplate->CopyAs<BuoyVisual>({.Parent = mooring.Get(), .Injector = _container}));
}

bool HarborViewVisual::IsOpened() const { return Entity().Get<HarborComponent>().IsOpened; }

void HarborViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    lockedVisual->SetActive(!IsOpened());
    SpawnNewShips();
    for (auto& picture : SpawnedShips) FollowShip(picture);
}

void HarborViewVisual::SetMaterial(SpriteRenderer& renderer) {
    SetMaterial(renderer, IsOpened() ? _settings->EntityMaterial.Default : _settings->EntityMaterial.NonBuilt);
}

ShipVisual& HarborViewVisual::SpawnShip(const ShipPtr& ship, int mooring) {
    // The first template serves the base slots and each further one a slot more; beyond the last,
    // the largest stays in use. With 3 templates and 4 slots above the base, the index is 2.
    const int size = std::clamp<int>(CountOpenedSlots(ship->Cargo) - HarborService::BaseCargoSlots, 0,
                                     std::ssize(shipTemplates) - 1);
    auto& picture =
        shipTemplates[size]->CopyAs<ShipVisual>({.Parent = shipPositions.at(mooring).Get(), .Injector = _container});
    picture.SetData(ship, mooring);
    return picture;
}

void HarborViewVisual::SpawnNewShips() {
    const std::vector<ShipPtr>& ships = _harbor->Ships();
    // The index in Ships() is also the mooring, so ships beyond the last buoy get no picture.
    for (int i = 0; i < std::min(std::ssize(ships), std::ssize(SpawnedBuoys)); ++i) {
        auto showsIt = [&](const auto& picture) { return picture->ShipData == ships[i]; };
        if (ships[i]->State == ShipState::Closed || std::ranges::any_of(SpawnedShips, showsIt)) continue;
        SpawnedShips.push_back(SpawnShip(ships[i], i));
        BuoyVisual& buoy = *SpawnedBuoys[i];
        buoy.Init(ships[i]);
        // A ship in Rewards also starts out away; FollowShip brings it in within the same
        // UpdateData.
        ships[i]->State == ShipState::Loading ? buoy.PlayDisappear(false) : buoy.PlayAppear(false);
    }
}

void HarborViewVisual::FollowShip(Ref<ShipVisual>& picture) {
    const ShipPtr ship = picture->ShipData;
    const int mooring = picture->Index;
    // Level is the slot count less one, so 3 opened slots call for level 2. The cap at the number
    // of templates keeps the largest picture from being replaced on each update.
    if (picture->Level() < std::min<int>(CountOpenedSlots(ship->Cargo) - 1, std::ssize(shipTemplates))) {
        picture->Owner().Destroy();
        // Assigns through the reference, so the entry in SpawnedShips now points to the new
        // picture.
        picture = SpawnShip(ship, mooring);
    }
    // Departing counts as gone, so a ship is not sent twice, and one that is recalled on its way
    // out can turn round.
    const bool isGone = picture->State == ShipVisualState::Departing || picture->State == ShipVisualState::Away;
    if (ship->State == ShipState::InProgress && !isGone) {
        picture->SendShip();
        SpawnedBuoys[mooring]->PlayAppear(true);
    } else if (ship->State == ShipState::Rewards && isGone) {
        picture->ReturnShip();
        SpawnedBuoys[mooring]->PlayDisappear(true);
    }
}

}  // namespace game
