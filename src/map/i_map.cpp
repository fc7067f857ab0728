/*
 * Narrows whatever GetObjectOnCell finds to an entity; an empty cell and an object without an
 * entity both give null.
 */
#include "map/i_map.h"

#include "simulation/entities/game_entity.h"

namespace game {

EntityPtr IMap::GetEntityOnCell(engine::Vector2Int cell) const {
    IMapObject* object = GetObjectOnCell(cell);
    GameEntity* entity = object ? object->AsEntity() : nullptr;
    return entity ? entity->Shared() : nullptr;
}

}  // namespace game
