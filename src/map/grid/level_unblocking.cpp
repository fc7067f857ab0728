#include <algorithm>

#include "map/grid/level.h"
#include "map/grid/map_direction.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

enum FloodMark : uint8_t { kVisited = 1, kFound = 2, kStaysBlocked = 4 };

constexpr std::pair<BlockDirections, Vector2Int> kBlockedSides[] = {{BlockDirections::Right, kCellRight},
                                                                    {BlockDirections::Left, kCellLeft},
                                                                    {BlockDirections::Up, kCellUp},
                                                                    {BlockDirections::Down, kCellDown}};

// A static source blocks only on the cell where the layout put it.
bool IsBlockingSource(const GameEntity* entity, const LevelConfig& layout) {
    return entity && entity->Type == EntityType::StaticResourceSource &&
           layout.GetCell(entity->Position()).EntityId == entity->Id();
}

}  // namespace

Entities Level::UnblockCellsBlockedByOtherObjects(Vector2Int start, int areaIndex) {
    _floodMarks.assign(_cells.size(), 0);
    _floodStack.assign(1, start);
    _floodFound.clear();
    auto has = [this](Vector2Int cell, FloodMark mark) { return (_floodMarks[IndexOf(cell)] & mark) != 0; };
    auto set = [this](Vector2Int cell, FloodMark mark) { _floodMarks[IndexOf(cell)] |= mark; };
    auto reach = [&](Vector2Int cell) {
        if (GetCell(cell).IsBlockedByOtherObjects() && !has(cell, kFound)) {
            set(cell, kFound);
            _floodFound.push_back(cell);
        }
        for (Vector2Int offset : kNeighborOffsets) _floodStack.push_back(cell + offset);
    };

    while (!_floodStack.empty()) {
        Vector2Int position = _floodStack.back();
        _floodStack.pop_back();
        if (!IsCellExist(position) || has(position, kVisited)) continue;
        set(position, kVisited);
        const LevelCell& cell = GetCell(position);
        if (!cell.IsAccessible || !cell.Area.IsUnlocked() || (areaIndex != 0 && cell.Area.Index != areaIndex)) continue;
        reach(position);

        if (!IsBlockingSource(cell.Entity(), Config)) continue;
        for (Vector2Int covered : cell.Entity()->Block()) {
            reach(covered);
            set(covered, kVisited);
            for (auto [side, offset] : kBlockedSides) {
                if (HasSide(GetCell(covered).BlockDirections, side) && IsCellExist(covered + offset)) {
                    set(covered + offset, kStaysBlocked);
                }
            }
        }
    }

    // Decided before anything changes: a view that hears of a change may ask the map again.
    auto staysBlocked = [&](Vector2Int cell) { return has(cell, kStaysBlocked); };
    std::erase_if(_floodFound, [&](Vector2Int position) {
        const IMapObject* object = GetObject(position);
        return staysBlocked(position) || (object && object->Block().Any(staysBlocked));
    });
    std::vector<Vector2Int> toUnblock = std::move(_floodFound);

    Entities uncovered;
    for (Vector2Int position : toUnblock) {
        LevelCell& cell = GetCell(position);
        if (GameEntity* entity = cell.Entity()) {
            bool isKnown = !entity->IsOneCell() && std::ranges::count(uncovered, entity->Shared()) > 0;
            if (!isKnown) uncovered.push_back(entity->Shared());
        }
        cell.SetIsBlockedFromOtherObjects(false);
    }
    _floodFound = std::move(toUnblock);
    return uncovered;
}

}  // namespace game
