#pragma once

#include <optional>
#include <vector>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityMap;

struct SortingData {
    EntityPtr Entity;
    engine::Vector2Int TargetPosition;
    std::optional<engine::Vector2Int> SwapPosition = {};  // where the present occupant goes
};

// Plans a sort without changing the board.
class EntitySortingUtilities {
public:
    explicit EntitySortingUtilities(IEntityMap& map) : _map(map) {}

    // A cell for each item, starting with the nearest to the target. Throws when the level has too few.
    std::vector<SortingData> GetSortingPositions(const GameEntity& target, const Entities& items) const;

private:
    std::vector<engine::Vector2Int> FindCells(engine::Vector2Int target, size_t count) const;
    void AssignItems(std::vector<SortingData>& plan, const Entities& items) const;
    void MakeRoom(std::vector<SortingData>& plan, const Entities& items) const;

    const IEntityMap& _map;
};

}  // namespace game
