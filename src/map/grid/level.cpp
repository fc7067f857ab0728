/*
 * Builds the grid of a level from its layout and keeps cells, objects and obstructed entities in
 * step while things are placed, moved and removed. A move first checks the target, then clears the
 * object's old cells, and only then takes the new ones and changes the object's position. An
 * entity whose old block is overlapped by another object goes to the obstructed service instead
 * and takes no cells. Conversions between positions and cells are left to the view, which has to
 * be set first.
 */
#include "map/grid/level.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/grid/map_exception.h"
#include "map/obstructed_entities_service.h"
#include "map/view/level_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

MapException WrongObject(const IMapObject& found, const IMapObject& expected) {
    return MapException(
        Format("Found wrong object at remove. Found: {0}. To remove: {1}", found.ToText(), expected.ToText()));
}

}  // namespace

// Config is kept as a reference, so the layout must outlive the level. The column count comes from
// the first row alone: 3 rows, the first with 4 cells, give a size of {3, 4}. A layout without
// rows throws at at(0).
Level::Level(const GameState& gameState, const LevelConfig& config, ObstructedEntitiesService& obstructed)
    : Config(config),
      _obstructed(obstructed),
      _size{static_cast<int>(config.Cells.size()), static_cast<int>(config.Cells.at(0).Cells.size())} {
    for (const auto& area : gameState.Areas) _areas[area->Index] = area;

    std::map<int, std::vector<LevelCell*>> cellsByArea;
    // The area lists below store pointers into _cells. Without this reserve the vector would move
    // its cells as it grows, and those pointers would dangle. For the same reason no cell may be
    // added later.
    _cells.reserve(static_cast<size_t>(_size.X) * _size.Y);
    // The block runs through Y first and then X, which is the order that IndexOf expects: in a 3
    // by 4 grid the cell {2, 1} is added as number 9, and 2 * 4 + 1 = 9.
    for (Vector2Int position : CellBlock{{}, _size}) {
        const LevelConfig::Cell& cell = config.GetCell(position);
        auto area = _areas.find(cell.AreaIndex);
        if (area == _areas.end()) {
            throw MapException(Format("The cell {0}:{1} of '{2}' lies in area {3}, which the game state doesn't have",
                                      position.X, position.Y, config.Id, cell.AreaIndex));
        }
        cellsByArea[cell.AreaIndex].push_back(&_cells.emplace_back(position, *area->second, cell));
    }
    // The [] gives an empty list for an area without cells in this layout, so SetCells is called
    // for that area too.
    for (const auto& area : gameState.Areas) area->SetCells(cellsByArea[area->Index]);
}

Level::~Level() {
    // Events or the next level may still hold an area. It must not refer to these cells any more.
    for (const auto& [index, area] : _areas) {
        if (area->Cells().empty()) continue;
        const LevelCell* first = area->Cells().front();
        // The next level may already have given this area its own cells. Comparing addresses tells
        // whose they are, so that only pointers into this grid are dropped.
        if (FindCell(first->Position()) == first) area->SetCells({});
    }
}

LevelCell& Level::GetCell(Vector2Int cell) {
    // The index alone would not reveal a wrong column: with 4 columns, {0, 4} gives index 4, which
    // is the cell {1, 0}.
    if (!IsCellExist(cell)) throw std::out_of_range(Format("'{0}' has no cell {1}:{2}", Config.Id, cell.X, cell.Y));
    return _cells[IndexOf(cell)];
}

void Level::SetView(LevelView& view) { _view = view; }

// A missing view is logged and not thrown, and the three conversions below then return nullopt.
const LevelView* Level::ViewOrReport() const {
    if (!_view) LogError("Level view doesn't exist");
    return _view.Get();
}

std::optional<Vector2Int> Level::GetCellIndexByScreenPosition(Vector3 position, bool excludeInaccessible) const {
    const LevelView* view = ViewOrReport();
    return view ? view->GetCellIndexByScreenPosition(position, excludeInaccessible) : std::nullopt;
}

std::optional<Vector2Int> Level::GetCellIndexByWorldPosition(Vector3 position, bool excludeInaccessible) const {
    const LevelView* view = ViewOrReport();
    return view ? view->GetCellIndexByWorldPosition(position, excludeInaccessible) : std::nullopt;
}

std::optional<Vector3> Level::GetWorldPositionByCellIndex(Vector2Int cell) const {
    const LevelView* view = ViewOrReport();
    return view ? view->GetWorldPositionByCellIndex(cell) : std::nullopt;
}

bool Level::CanPlaceObject(const IMapObject& object, Vector2Int cell, bool ignoreLockedAreas,
                           bool ignoreOtherObjects) const {
    return CellBlock{cell, object.Size()}.All([&](Vector2Int position) {
        const LevelCell* target = FindCell(position);
        // Ignoring locked areas asks only for IsAccessible, so cells that are still hidden are
        // accepted as well.
        if (!target || !(ignoreLockedAreas ? target->IsAccessible : target->IsOpen())) return false;
        // The object doesn't stand in its own way, so it can move to a block that overlaps its
        // present one.
        return ignoreOtherObjects || !target->MapObject() || target->MapObject() == &object;
    });
}

void Level::PlaceObject(IMapObject& object, Vector2Int cell, bool ignoreLockedAreas, bool ignoreOtherObjects) {
    // A refused placement gives no sign to the caller. Ask CanPlaceObject first if the outcome
    // matters.
    if (!CanPlaceObject(object, cell, ignoreLockedAreas, ignoreOtherObjects)) return;
    std::shared_ptr<IMapObject> held = object.shared_from_this();
    GameEntity* entity = object.AsEntity();
    // AsEntity gives null for other objects, so the service is also asked about null. The
    // dereference further down relies on the answer being false then.
    bool wasObstructed = _obstructed.IsEntityObstructed(entity);

    // Works on the object's present position, so it must come before SetPosition. It must also
    // come before the new cells are taken, because a cell refuses an object while it still holds
    // one, even the same one.
    bool isOverlapped = LeaveBlock(object, ignoreOtherObjects || wasObstructed);
    if (entity && isOverlapped) {
        _obstructed.AddEntity(*entity);
        entity->SetPosition(cell);
        return;
    }
    if (wasObstructed) _obstructed.RemoveEntity(*entity);

    for (Vector2Int position : CellBlock{cell, object.Size()}) GetCell(position).PlaceObject(object);
    object.SetPosition(cell);
    _objects.insert(std::move(held));
}

bool Level::LeaveBlock(const IMapObject& object, bool mayOverlap) {
    bool isOverlapped = false;
    for (Vector2Int position : object.Block()) {
        // An object that isn't on the grid yet may have a position outside it, where GetCell would
        // throw.
        if (!IsCellExist(position)) continue;
        LevelCell& cell = GetCell(position);
        if (cell.MapObject() == &object) {
            cell.RemoveObject();
        } else if (cell.MapObject()) {
            if (!mayOverlap) throw WrongObject(*cell.MapObject(), object);
            isOverlapped = true;
        }
    }
    return isOverlapped;
}

void Level::RemoveObject(IMapObject& object) {
    // The cells and _objects give up their shared pointers below. This one keeps the object alive
    // until the end.
    std::shared_ptr<IMapObject> held = object.shared_from_this();
    if (GameEntity* entity = object.AsEntity(); _obstructed.IsEntityObstructed(entity)) {
        // An obstructed entity holds no cells: they are empty or belong to another object.
        LeaveBlock(object, true);
        _obstructed.RemoveEntity(*entity);
    } else {
        // Stricter than LeaveBlock: an object that isn't obstructed must hold its whole block, and
        // an empty cell or another object there throws.
        for (Vector2Int position : object.Block()) {
            LevelCell& cell = GetCell(position);
            if (!cell.MapObject()) {
                throw MapException(Format("Removing already null object at {0}:{1}. To remove: {2}", position.X,
                                          position.Y, object.ToText()));
            }
            if (cell.MapObject() != &object) throw WrongObject(*cell.MapObject(), object);
            cell.RemoveObject();
        }
    }
    _objects.erase(held);
}

}  // namespace game
