#include "features/progression/quests/ways/piece_to_drag.h"

#include <algorithm>
#include <cstdlib>
#include <limits>
#include <utility>

#include "engine/graphics/camera.h"
#include "map/grid/level_cell.h"
#include "map/grid/map_direction.h"
#include "map/i_entity_map.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

int WayBetween(Vector2Int a, Vector2Int b) { return std::abs(a.X - b.X) + std::abs(a.Y - b.Y); }

// Whether a dragged piece can be dropped here: what stands on the cell moves aside.
bool CanDropOn(const IEntityMap& map, Vector2Int cell) {
    if (!map.IsCellExist(cell) || !map.GetCell(cell).IsOpen()) return false;
    const EntityPtr occupant = map.GetEntityOnCell(cell);
    return occupant ? occupant->IsOneCell() && IsEntityMovable(*occupant) : !map.GetObjectOnCell(cell);
}

// Whether both cells fit between the buttons at the sides of the screen. Only the breadth matters, because the screen
// shows more cells in height.
bool FitInSight(const IEntityMap& map, Vector2Int a, Vector2Int b) {
    constexpr float kClearOfHud = 0.65f;
    const Camera& view = *Camera::Main();
    const float breadth = view.ViewportToWorld({kClearOfHud, 0}).X - view.ViewportToWorld({}).X;
    return std::abs(map.GetWorldPositionByCellIndex(a)->X - map.GetWorldPositionByCellIndex(b)->X) <= breadth;
}

// Drags the nearest piece that isn't part of the largest group to a cell beside that group, if possible to a free one.
QuestLead DragTogether(const Entities& alike, const IEntityMap& map, size_t size) {
    auto groupOf = [&map](const EntityPtr& piece) { return map.GetAdjacentEntities(piece->Position()); };
    const Entities group =
        groupOf(std::ranges::max(alike, {}, [&](const EntityPtr& piece) { return groupOf(piece).size(); }));
    QuestLead nearest(alike.front());
    std::pair<bool, int> shortest(true, std::numeric_limits<int>::max());
    for (const EntityPtr& member : group) {
        for (Vector2Int offset : kNeighborOffsets) {
            const Vector2Int cell = member->Position() + offset;
            if (std::ranges::count(group, cell, &GameEntity::Position) > 0 || !CanDropOn(map, cell)) continue;
            for (const EntityPtr& piece : alike) {
                const std::pair way(map.GetObjectOnCell(cell) != nullptr, WayBetween(piece->Position(), cell));
                if (way >= shortest || std::ranges::count(group, piece) > 0) continue;
                shortest = way;
                nearest = DragTo(piece, cell, map);
            }
        }
    }
    // Counted as further from its goal the smaller the group is. Otherwise two kinds that stand in each other's way
    // would be dragged to and fro for ever.
    return nearest.PlusSteps(static_cast<int>(size - 1 - std::min(group.size(), size - 1)));
}

}  // namespace

QuestLead DragTo(const EntityPtr& piece, Vector2Int to, const IEntityMap& map) {
    const Vector2Int from = piece->Position();
    QuestLead lead(piece);
    lead.DropCell = to;
    if (FitInSight(map, from, to)) return lead;
    lead = lead.PlusSteps(1);
    std::pair<bool, int> best(true, std::numeric_limits<int>::max());
    for (int x = std::min(from.X, to.X); x <= std::max(from.X, to.X); ++x) {
        for (int y = std::min(from.Y, to.Y); y <= std::max(from.Y, to.Y); ++y) {
            const Vector2Int cell{x, y};
            if (!CanDropOn(map, cell) || !FitInSight(map, from, cell)) continue;
            // Two equal pieces would only change places.
            if (const EntityPtr there = map.GetEntityOnCell(cell); there && there->Id() == piece->Id()) continue;
            const std::pair way(map.GetObjectOnCell(cell) != nullptr, WayBetween(cell, to));
            if (way < best) best = way, lead.DropCell = cell;
        }
    }
    return lead;
}

QuestLead PieceToDrag(const Entities& alike, const IEntityMap& map, size_t size) {
    if (alike.size() < size) return {};
    QuestLead fromFar;
    for (const EntityPtr& dragged : alike) {
        for (const EntityPtr& other : alike) {
            if (other == dragged || map.GetAdjacentEntities(other->Position(), {&dragged, 1}).size() + 1 < size)
                continue;
            const QuestLead drag = DragTo(dragged, other->Position(), map);
            if (WayBetween(other->Position(), dragged->Position()) == 1) return drag;
            if (!fromFar) fromFar = drag;
        }
    }
    return fromFar ? fromFar : DragTogether(alike, map, size);
}

}  // namespace game
