/*
 * Shows a marker over the entity that stands on a given cell, and removes it after some seconds or
 * when that entity is tapped.
 */
#include "map/search/views/blocked_entities_marker_service.h"

#include "board/clicks/click_system.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {

using namespace engine;

namespace {

constexpr float kBlockedMarkerSeconds = 5;

}  // namespace

void BlockedEntitiesMarkerService::Initialize() {
    // Removes an earlier handler first, so that a repeated Initialize doesn't leave two of them on
    // the event.
    Dispose();
    _clicks->EntityClicked.Add(*this, [this](GameEntityView& view) {
        if (_markedView == &view) DestroyMarker();
    });
}

void BlockedEntitiesMarkerService::Dispose() { _clicks->EntityClicked.RemoveAllOf(*this); }

void BlockedEntitiesMarkerService::ShowMarker(Vector2Int cell) {
    // Runs before the checks below, so asking for a cell without a visible entity still takes the
    // old marker away.
    DestroyMarker();
    EntityPtr entity = _map.GetEntityOnCell(cell);
    if (!entity || !entity->View) return;
    _marker = _markers->ShowWorldMarker(entity->View->Owner(), {0, 0.5f}, 0);
    _marker->SetSelfDestruct(kBlockedMarkerSeconds);
    _markedView = entity->View;
}

void BlockedEntitiesMarkerService::DestroyMarker() {
    // The exchange empties _marker as it hands the marker over, so a second call finds nothing to
    // destroy.
    if (_marker.WasSet()) _markers->DestroyWorldMarker(std::exchange(_marker, nullptr));
}

Task<> BlockedEntitiesMarkerInitializer::Init() {
    _service.Initialize();
    return DoneTask();
}

Task<> BlockedEntitiesMarkerInitializer::Release() {
    _service.Dispose();
    return DoneTask();
}

}  // namespace game
