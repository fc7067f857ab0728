/*
 * Builds the view of a map from templates and converts between cells, tiles, world and screen.
 * Init sets up the grid first, because the cells are placed through it, then creates the cells and
 * after them the areas, and links these views to the level's own objects. SetVisual and Dispose
 * only pass the call on to the decorative elements, and SetVisual belongs after Init.
 */
#include "map/view/level_view.h"

#include <algorithm>

#include "engine/graphics/camera.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/space/grid.h"
#include "engine/strings/format.h"
#include "map/camera/camera_root.h"
#include "map/grid/level.h"
#include "map/levels/map_config.h"
#include "map/view/areas/level_area_view.h"
#include "map/view/level_cell_view.h"
#include "map/view/scenery/fog_parting.h"
#include "save/config/world/map_configs.h"
#include "simulation/views/level_object_view.h"

DEFINE_RECORD(game::AreaBubbleOffset)
DEFINE_COMPONENT(game::LevelElementVisual)
DEFINE_COMPONENT(game::LevelView)

namespace game {

using namespace engine;

namespace {

// Converts a cell to its tile, or back.
Vector2Int Mirrored(Vector2Int cell) { return {cell.X, -cell.Y - 1}; }

}  // namespace

void LevelView::Construct(Container& container, CameraRoot& cameraRoot) {
    _container = &container;
    _cameraRoot = &cameraRoot;
}

void LevelView::Init(game::Level& level, const MapConfig& config, const LevelViewTemplates& templates) {
    _level = level;
    level.SetView(*this);
    _grid->CellSize = config.CellSize + config.CellOffset;
    // This reads the cell size set just above. A height of 2 gives an offset of -1, which is added
    // to every tile position.
    _tilemapToWorldOffset = {0, -_grid->CellSize.Y / 2};
    _tilemap->Size = {level.RowCount(), level.ColumnCount()};

    CreateCells(templates);
    for (LevelCell& cell : level.Cells()) {
        // An area with 12 cells is met 12 times in this loop, but only the cell at the front of
        // its list creates the view.
        if (cell.Area.Cells().front() == &cell) CreateArea(cell.Area, templates);
    }
    // These come last, when the views of cells and areas exist.
    for (const auto& object : _objectsToInit) {
        if (object) object->Init();
    }
}

void LevelView::CreateCells(const LevelViewTemplates& templates) {
    // Searched for once and shared by all cells, which check it for null.
    FogParting* parting = Owner().GetBelow<FogParting>();
    for (int x = 0; x < _level->RowCount(); ++x) {
        Object& row = templates.Row->Copy({.Parent = &*_cellsRoot});
        auto& views = _cells.emplace_back();
        for (int y = 0; y < _level->ColumnCount(); ++y) {
            LevelCell& cell = _level->GetCell({x, y});
            bool isTwisted = cell.Area.Config->AreaUnlockType == AreaUnlockType::Twisted;
            // The indices come from the level's own size, so the border check is skipped and the
            // position is never empty.
            auto& view =
                (isTwisted ? templates.TwistedCell : templates.Cell)
                    ->CopyAs<LevelCellView>({.Parent = &row, .Position = GetWorldPositionByCellIndex({x, y}, true)});
            view.Owner().Name += Format(" ({0}; {1})", x, y);
            view.Init(cell, parting);
            cell.CellView = views.emplace_back(view);
        }
    }
}

void LevelView::CreateArea(Area& area, const LevelViewTemplates& templates) {
    AreaUnlockType type = area.UnlockScheme->UnlockType();
    const TemplateRef* source = templates.Areas.Find(type);
    // The map goes on loading without this area's view. _areas then has fewer entries than the
    // level has areas, so don't use an area's index to look it up there.
    if (!source) return LogError(Format("No area view template for the unlock type {0}", type));

    auto& view = (*source)->CopyAs<LevelAreaView>({.Parent = &*_areasRoot, .Injector = _container});
    view.Owner().Name += Format(" ({0})", area.Index);
    view.Init(area, *this);
    area.AreaView = _areas.emplace_back(view);
}

void LevelView::SetVisual() {
    for (const auto& element : _visualElements) {
        if (element) element->SetVisual();
    }
}

void LevelView::Dispose() {
    for (const auto& element : _visualElements) {
        if (element) element->CleanUp();
    }
}

std::optional<Vector3> LevelView::GetWorldPositionByCellIndex(Vector2Int cell, bool ignoreBordersCheck) const {
    if (!ignoreBordersCheck && !_level->IsCellExist(cell)) return std::nullopt;
    return _tilemap->CellToWorld(Mirrored(cell)) + _tilemapToWorldOffset;
}

std::optional<Vector2Int> LevelView::GetCellIndexByWorldPosition(Vector3 position, bool excludeInaccessible) const {
    // Mirrored undoes itself: cell 2;3 is tile 2;-4, and -(-4) - 1 gives 3 again. So the same
    // function serves both directions.
    Vector2Int cell = Mirrored(_tilemap->WorldToCell(position));
    // The existence check must stay first, so that GetCell isn't asked for a cell outside the
    // grid.
    if (!_level->IsCellExist(cell) || (excludeInaccessible && !_level->GetCell(cell).IsOpen())) return std::nullopt;
    return cell;
}

std::optional<Vector2Int> LevelView::GetCellIndexByScreenPosition(Vector3 position, bool excludeInaccessible) const {
    return GetCellIndexByWorldPosition(_cameraRoot->Camera->ScreenToWorld(position.XY()), excludeInaccessible);
}

Vector2 LevelView::GetBubbleOffset(const Area& area) const {
    auto found = std::ranges::find(_areaBubbleOffsets, area.Index, &AreaBubbleOffset::Index);
    // An area without an entry gets a zero offset, which puts its bubbles at its middle.
    return found == _areaBubbleOffsets.end() ? Vector2{} : found->Offset;
}

}  // namespace game
