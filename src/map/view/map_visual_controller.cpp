/*
 * Replaces the map's view and its pictures when a level is created, then sets the camera to the
 * new map. It also passes the tutorial's marks and the debug labels on to the cells. Those
 * functions use _levelView without a check, so CreateLevelView must have run before them.
 */
#include "map/view/map_visual_controller.h"

#include "engine/graphics/graphics.h"
#include "engine/render/art_pages.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/grid/level.h"
#include "map/map_controller.h"
#include "map/view/level_cell_view.h"
#include "save/config/world/map_configs.h"

DEFINE_COMPONENT(game::MapVisualController)

namespace game {

using namespace engine;

void MapVisualController::Construct(CameraRoot& cameraRoot, Container& container, MapController& map) {
    _cameraRoot = &cameraRoot;
    _container = &container;
    _map = &map;
}

void MapVisualController::CreateLevelView() {
    // The old view goes before ChangeArtTo frees the pictures of its map.
    if (_levelView) _levelView->Owner().Destroy();

    Level& level = _map->Level();
    const LevelConfig& layout = level.Config;
    ChangeArtTo(layout.Id);
    _levelView = layout.Template->CopyAs<game::LevelView>({.Parent = &*_levelRoot, .Injector = _container});
    _levelView->Init(level, _map->MapConfig(),
                     {_cellsRowTemplate, _cellTemplate, _twistedCellTemplate, _areaTemplates});
    _levelView->Owner().SetPosition(layout.Position);
    _levelView->SetVisual();

    _cameraRoot->FocusController->StopFocus();
    // The border is replaced before the camera moves, so that the last map's border no longer
    // applies to the new position.
    _cameraRoot->BorderProcessor->CreateBorder(layout.CameraBorders);
    _cameraRoot->MovementProcessor->SetPosition(layout.CameraDefaultPosition);
}

void MapVisualController::ChangeArtTo(const std::string& levelId) {
    ArtPages& art = Graphics::Current().Art();
    // The name is empty before the first map, so nothing is freed then. Later only the last map's
    // own folder is freed, while the folders shared by all maps stay.
    if (!_artFolder.empty()) art.Free(_artFolder);
    _artFolder = "maps/" + levelId + "/";
    // Preloads what the first taps will show, and before that the other pictures of this map.
    for (const char* folder : {"ui/", "icons/", "fx/", _artFolder.c_str()}) art.FetchAhead(folder);
}

void MapVisualController::DestroyLevelView() {
    if (_levelView) _levelView->Dispose();
}

void MapVisualController::BlockCellsExcept(CellList cells) {
    // Removes the marks of an earlier call, which would otherwise stay beside the new ones.
    UnlockCells();
    // SetBlockState inverts its argument, so false switches the mark on. A cell outside the grid
    // makes at() throw.
    for (Vector2Int cell : cells) _levelView->Cells().at(cell.X).at(cell.Y)->SetBlockState(false);
}

void MapVisualController::UnlockCells() {
    ForEachCell([](LevelCellView& cell) { cell.SetBlockState(true); });
}

void MapVisualController::ShowLevelCellsLabels(bool show) {
    ForEachCell([show](LevelCellView& cell) { cell.ShowPositionLabel(show); });
}

void MapVisualController::ShowLevelCellsAreas(bool show) {
    ForEachCell([show](LevelCellView& cell) { cell.ShowAreaLabel(show); });
}

void MapVisualController::ForEachCell(FunctionRef<void(LevelCellView&)> visit) const {
    for (const auto& row : _levelView->Cells()) {
        for (const auto& cell : row) visit(*cell);
    }
}

}  // namespace game
