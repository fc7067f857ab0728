#pragma once

#include <span>
#include <string_view>

#include "map/i_map.h"

namespace game {

// The map for code that works with entities. Here, GetObjectOnCell can also be called for cells outside the grid.
class IEntityMap : public IMap {
public:
    // All equal, usable items that are connected to this cell. The first is the one on the cell.
    virtual Entities GetAdjacentEntities(engine::Vector2Int cell, std::span<const EntityPtr> ignored = {}) const = 0;
    // Where a new item should appear: beside the nearest item of the same kind, or else near the default cell.
    virtual std::optional<engine::Vector2Int> GetEmptyPosition(std::string_view id, engine::Vector2Int defaultCell,
                                                               CellList ignored, engine::Vector2Int size) = 0;

    // For error reports: where the last such search began, and whether there was an item of the same kind.
    virtual engine::Vector2Int SearchPosition() const = 0;
    virtual bool FoundSameEntity() const = 0;
};

}  // namespace game
