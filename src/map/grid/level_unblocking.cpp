#include <algorithm>

#include "map/grid/level.h"
#include "map/grid/map_direction.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

constexpr std::pair<BlockDirections, Vector2Int> kBlockedSides[] = {{BlockDirections::Right, kCellRight},
                                                                    {BlockDirections::Left, kCellLeft},
                                                                    {BlockDirections::Up, kCellUp},
                                                                    {BlockDirections::Down, kCellDown}};

// Walks over all connected open cells, and collects the blocked ones that it reaches.
class UncoveringWalk {
public:
    explicit UncoveringWalk(Level& level) : _level(level), _marks(level.Cells().size()) {}

    void From(Vector2Int start, int areaIndex) {
        _stack.push_back(start);
        while (!_stack.empty()) {
            Vector2Int position = _stack.back();
            _stack.pop_back();
            if (!_level.IsCellExist(position) || Has(position, kVisited)) continue;
            Set(position, kVisited);
            const LevelCell& cell = _level.GetCell(position);
            bool isInside = areaIndex == 0 || cell.Area.Index == areaIndex;
            if (!cell.IsAccessible || !cell.Area.IsUnlocked() || !isInside) continue;
            Reach(position);
            if (cell.Entity() && IsBlocking(*cell.Entity())) ReachAround(*cell.Entity());
        }
    }

    // The reached cells, without those that a source keeps blocked, or on which such a thing stands.
    std::vector<Vector2Int> CellsToUnblock() {
        auto staysBlocked = [this](Vector2Int cell) { return Has(cell, kStaysBlocked); };
        std::erase_if(_found, [&](Vector2Int position) {
            const IMapObject* object = _level.GetObject(position);
            return staysBlocked(position) || (object && object->Block().Any(staysBlocked));
        });
        return std::move(_found);
    }

private:
    enum Mark : uint8_t { kVisited = 1, kFound = 2, kStaysBlocked = 4 };

    uint8_t& MarksOf(Vector2Int cell) { return _marks[static_cast<size_t>(cell.X) * _level.ColumnCount() + cell.Y]; }
    bool Has(Vector2Int cell, Mark mark) { return (MarksOf(cell) & mark) != 0; }
    void Set(Vector2Int cell, Mark mark) { MarksOf(cell) |= mark; }

    // A static source blocks cells only if it is where the layout has put it.
    bool IsBlocking(const GameEntity& entity) const {
        return entity.Type == EntityType::StaticResourceSource &&
               _level.Config.GetCell(entity.Position()).EntityId == entity.Id();
    }

    void Reach(Vector2Int cell) {
        if (_level.GetCell(cell).IsBlockedByOtherObjects() && !Has(cell, kFound)) {
            Set(cell, kFound);
            _found.push_back(cell);
        }
        for (Vector2Int offset : kNeighborOffsets) _stack.push_back(cell + offset);
    }

    // The source itself is uncovered, but not the cells on the sides that it blocks.
    void ReachAround(const GameEntity& source) {
        for (Vector2Int covered : source.Block()) {
            Reach(covered);
            Set(covered, kVisited);
            for (auto [side, offset] : kBlockedSides) {
                bool isBlocked = HasSide(_level.GetCell(covered).BlockDirections, side);
                if (isBlocked && _level.IsCellExist(covered + offset)) Set(covered + offset, kStaysBlocked);
            }
        }
    }

    Level& _level;
    std::vector<uint8_t> _marks;
    std::vector<Vector2Int> _stack;
    std::vector<Vector2Int> _found;
};

}  // namespace

Entities Level::UnblockCellsBlockedByOtherObjects(Vector2Int start, int areaIndex) {
    UncoveringWalk walk(*this);
    walk.From(start, areaIndex);

    // The cells are changed only now, because a view that is updated may ask the map.
    Entities uncovered;
    for (Vector2Int position : walk.CellsToUnblock()) {
        LevelCell& cell = GetCell(position);
        if (GameEntity* entity = cell.Entity()) {
            bool isKnown = !entity->IsOneCell() && std::ranges::count(uncovered, entity->Shared()) > 0;
            if (!isKnown) uncovered.push_back(entity->Shared());
        }
        cell.SetIsBlockedFromOtherObjects(false);
    }
    return uncovered;
}

}  // namespace game
