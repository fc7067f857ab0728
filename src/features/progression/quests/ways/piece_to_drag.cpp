#include "features/progression/quests/ways/piece_to_drag.h"

#include <cstdlib>

#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

EntityPtr PieceToDrag(const Entities& alike, const IEntityMap& map, size_t size) {
    if (alike.size() < size) return nullptr;
    EntityPtr fromFar;
    for (const EntityPtr& dragged : alike) {
        for (const EntityPtr& other : alike) {
            if (other == dragged || map.GetAdjacentEntities(other->Position(), {&dragged, 1}).size() + 1 < size)
                continue;
            const Vector2Int way = other->Position() - dragged->Position();
            if (std::abs(way.X) + std::abs(way.Y) == 1) return dragged;
            if (!fromFar) fromFar = dragged;
        }
    }
    return fromFar ? fromFar : alike.front();
}

}  // namespace game
