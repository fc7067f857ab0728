#include "map/selection_service.h"

#include "engine/graphics/camera.h"
#include "engine/space/collider.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"

namespace game {

using namespace engine;

namespace {

template <class T>
T* PickAt(Vector2 worldPoint) {
    Collider* collider = PickCollider(worldPoint);
    return collider ? collider->Owner().Get<T>() : nullptr;
}

}  // namespace

Selection SelectionService::GetCellPositionFromScreen(Vector2 position, bool excludeInaccessible) const {
    return GetCellPositionFromWorld(_cameraRoot.Camera->ScreenToWorld(position), excludeInaccessible);
}

Selection SelectionService::GetCellPositionFromWorld(Vector3 position, bool excludeInaccessible) const {
    if (auto* visual = PickAt<EntityViewVisual>(position.XY())) {
        return {SelectionType::World, Vector2Int{visual->View().X(), visual->View().Y()}};
    }
    return {SelectionType::Cell, _map.GetCellIndexByWorldPosition(position, excludeInaccessible)};
}

LevelObjectView* SelectionService::GetLevelObjectFromWorld(Vector2 position) const {
    return PickAt<LevelObjectView>(position);
}

}  // namespace game
