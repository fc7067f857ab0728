/*
 * Holds what the harbor on the map is put together from: moorings and templates come from the
 * recorded fields, the service and container from Construct, and the spawned ships and buoys are
 * made from these at run time. Construct has to precede Init, because Init already copies buoys
 * with the container.
 */
#pragma once

#include <vector>

#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "features/harbor/views/buoy_visual.h"
#include "features/harbor/views/ship_visual.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Container;
}

namespace game {

class HarborService;

// The harbor master's hut, and below it a mooring for each ship.
class HarborViewVisual final : public EntityViewVisual {
public:
    // In the order in which they were made, which can differ from the moorings; use each picture's
    // Index to find its buoy.
    std::vector<engine::Ref<ShipVisual>> SpawnedShips;
    std::vector<engine::Ref<BuoyVisual>> SpawnedBuoys;  // by mooring

    void Construct(HarborService& harbor, engine::Container& container) {
        _harbor = &harbor;
        _container = &container;
    }

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer& renderer) override;

    RECORD_FROM(EntityViewVisual, HarborViewVisual, lockedVisual, shipPositionsParent, shipPositions, buoyTemplate,
                shipTemplates)

private:
    bool IsOpened() const;
    ShipVisual& SpawnShip(const ShipPtr& ship, int mooring);
    void SpawnNewShips();
    void FollowShip(engine::Ref<ShipVisual>& picture);

    engine::Ref<engine::Object> lockedVisual;
    engine::Ref<engine::Object> shipPositionsParent;
    // One entry for each mooring; their number limits how many ships are shown.
    std::vector<engine::Ref<engine::Object>> shipPositions;
    engine::TemplateRef buoyTemplate;
    std::vector<engine::TemplateRef> shipTemplates;  // from two opened slots up

    HarborService* _harbor = nullptr;
    engine::Container* _container = nullptr;
};

}  // namespace game
