#pragma once

#include "map/grid/cell_block.h"
#include "map/view/i_level_view_creator.h"
#include "map/view/level_view.h"

namespace game {

class MapController;

// Creates the view of each loaded map, and moves the camera there.
class MapVisualController : public engine::Component, public ILevelViewCreator {
public:
    void Construct(CameraRoot& cameraRoot, engine::Container& container, MapController& map);

    void CreateLevelView() override;
    // Only releases what the view holds. The picture stays until the next map replaces it.
    void DestroyLevelView() override;
    // Null before the first level.
    game::LevelView* LevelView() const { return _levelView.Get(); }

    // For the tutorial. The first function marks only these cells, the second removes all marks.
    void BlockCellsExcept(CellList cells);
    void UnlockCells();

    // For the debug menu. These write on every cell its position, or the index of its area.
    void ShowLevelCellsLabels(bool show);
    void ShowLevelCellsAreas(bool show);

private:
    void ChangeArtTo(const std::string& levelId);
    void ForEachCell(engine::FunctionRef<void(LevelCellView&)> visit) const;

    engine::Ref<engine::Object> _levelRoot;
    engine::TemplateRef _cellsRowTemplate;
    engine::TemplateRef _cellTemplate;
    engine::TemplateRef _twistedCellTemplate;
    engine::OrderedMap<AreaUnlockType, engine::TemplateRef> _areaTemplates;

    CameraRoot* _cameraRoot = nullptr;
    engine::Container* _container = nullptr;
    MapController* _map = nullptr;
    engine::Ref<game::LevelView> _levelView;
    std::string _artFolder;

    RECORD_FROM(engine::Component, MapVisualController, _levelRoot, _cellsRowTemplate, _cellTemplate,
                _twistedCellTemplate, _areaTemplates)
};

}  // namespace game
