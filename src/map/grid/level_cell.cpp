/*
 * Implements the state of one cell: which object it holds, and whether it is locked, hidden or
 * available, which it also passes on to the entity standing on it.
 */
#include "map/grid/level_cell.h"

#include "engine/strings/format.h"
#include "map/grid/map_exception.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

LevelCell::LevelCell(Vector2Int position, game::Area& area, const LevelConfig::Cell& config)
    : PosX(position.X),
      PosY(position.Y),
      Area(area),
      Config(config),
      IsAccessible(config.IsAccessible),
      IgnoreFog(config.IgnoreFog),
      BiomeIndex(config.BiomeIndex),
      BlockDirections(config.BlockDirections),
      RemoveGeneratorPos(config.SelfDestroyOnCellCleared) {}

void LevelCell::PlaceObject(IMapObject& object) {
    if (_mapObject) throw MapException(Format("Placing {0} on non-null {1}", object.ToText(), _mapObject->ToText()));
    _mapObject = object.shared_from_this();
}

void LevelCell::SetIsBlockedFromOtherObjects(bool isBlocked) {
    // Must come first, because Availability() below reads this flag.
    _isBlocked = isBlocked;
    GameEntity* entity = Entity();
    if (!entity) return;
    entity->SetAvailability(Availability());
    // An entity may have no view or visual yet; its availability is still updated.
    if (entity->View && entity->View->Visual) entity->View->Visual->UpdateData();
}

ObjectAvailability LevelCell::Availability() const {
    // The lock wins over hiding: a blocked cell in a locked area is Locked, and becomes Hidden
    // once the area is unlocked.
    if (!Area.IsUnlocked()) return ObjectAvailability::Locked;
    return _isBlocked ? ObjectAvailability::Hidden : ObjectAvailability::Available;
}

}  // namespace game
