#include "map/selection_service.h"

#include "engine/graphics/camera.h"
#include "engine/space/collider.h"
#include "map/areas/area.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/level_object_view.h"

namespace game {

using namespace engine;

template <class T>
static T* ViewOf(Collider* collider) {
    return collider ? collider->Owner().GetAbove<T>() : nullptr;
}

static bool IsSignOf(const LevelAreaView& land, const Object& object) {
    return land.CurrentBubble() && object.IsBelow(*land.CurrentBubble());
}

Selection SelectionService::GetCellPositionFromScreen(Vector2 position, bool excludeInaccessible) const {
    return GetCellPositionFromWorld(_cameraRoot.Camera->ScreenToWorld(position), excludeInaccessible);
}

Selection SelectionService::GetCellPositionFromWorld(Vector3 position, bool excludeInaccessible) const {
    const std::optional<Vector2Int> ground = _map.GetCellIndexByWorldPosition(position, excludeInaccessible);
    Collider* seen = PickCollider(position.XY());
    // The bubble of an area stands for that area, whatever is behind it.
    if (const auto* land = ViewOf<LevelAreaView>(seen); land && !excludeInaccessible && IsSignOf(*land, seen->Owner()))
        return {SelectionType::Cell, land->Area().Cells().front()->Position()};
    // Uses the whole view and not the visual, because ships lie beside the visual of the harbor.
    auto* view = ViewOf<GameEntityView>(seen);
    // If something stands on this cell, the touched ground belongs to that, even if the picture of another entity is
    // near.
    if (!view && !(ground && _map.GetEntityOnCell(*ground))) {
        view = ViewOf<GameEntityView>(NearestCollider(position.XY()));
        // A tap may miss the picture by a little. A drag that misses must move the camera, so it gets no such help.
        if (!view && !excludeInaccessible) view = ViewOf<GameEntityView>(ColliderBeside(position.XY()));
    }
    if (view) return {SelectionType::World, Vector2Int{view->X(), view->Y()}};
    return {SelectionType::Cell, ground};
}

LevelObjectView* SelectionService::GetLevelObjectFromWorld(Vector2 position) const {
    Collider* touched = PickCollider(position);
    return ViewOf<LevelObjectView>(touched ? touched : NearestCollider(position));
}

}  // namespace game
