#pragma once

#include "map/i_blocked_entities_marker_service.h"
#include "map/i_entity_map.h"
#include "simulation/views/visual_of.h"

namespace game {

// Stands in for the marker: the entity in the way answers as if it had been tapped.
class BounceAsMarker final : public IBlockedEntitiesMarkerService {
public:
    explicit BounceAsMarker(IEntityMap& map) : _map(map) {}

    void ShowMarker(engine::Vector2Int cell) override {
        EntityPtr entity = _map.GetEntityOnCell(cell);
        if (EntityViewVisual* visual = entity ? VisualOf(*entity) : nullptr) visual->OnEntityClick();
    }

private:
    IEntityMap& _map;
};

}  // namespace game
