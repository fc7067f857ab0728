#pragma once

#include <span>
#include <string_view>

#include "map/i_map.h"

namespace game {

// The map as those see it who deal with entities. Here GetObjectOnCell also takes cells outside the grid.
class IEntityMap : public IMap {
public:
    // The group of equal, usable items that is connected to a cell, beginning with the one on it.
    virtual Entities GetAdjacentEntities(engine::Vector2Int cell, std::span<const EntityPtr> ignored = {}) const = 0;
    // Where a new item should appear: beside the nearest one of its id, else near the default cell.
    virtual std::optional<engine::Vector2Int> GetEmptyPosition(std::string_view id, engine::Vector2Int defaultCell,
                                                               CellList ignored, engine::Vector2Int size) = 0;

    // For error reports: where the last such search began, and whether that was an item of the same id.
    virtual engine::Vector2Int SearchPosition() const = 0;
    virtual bool FoundSameEntity() const = 0;
};

}  // namespace game
