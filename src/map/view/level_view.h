#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/scene/template.h"
#include "map/grid/level.h"
#include "map/view/level_element_visual.h"

namespace engine {
class Grid;
class Tilemap;
}  // namespace engine

namespace game {

class Area;
class CameraRoot;

class LevelAreaView;
class LevelCellView;
class LevelObjectView;
enum class AreaUnlockType;
struct MapConfig;

// The place of an area's bubbles, relative to the middle of the area.
struct AreaBubbleOffset {
    int Index = 0;
    engine::Vector2 Offset;
    RECORD(AreaBubbleOffset, Index, Offset)
};

struct LevelViewTemplates {
    engine::TemplateRef Row;
    engine::TemplateRef Cell;
    engine::TemplateRef TwistedCell;
    engine::OrderedMap<AreaUnlockType, engine::TemplateRef> Areas;
};

// The view of a map, on the root of its template. It has a view for each cell and each area, and converts between
// cells, world and screen.
class LevelView : public engine::Component {
public:
    void Construct(engine::Container& container, CameraRoot& cameraRoot);
    void Init(game::Level& level, const MapConfig& config, const LevelViewTemplates& templates);
    // Prepares the visual elements, and releases them.
    void SetVisual();
    void Dispose();

    // The middle of a cell. For a cell outside the grid it is empty, unless that check is skipped.
    std::optional<engine::Vector3> GetWorldPositionByCellIndex(engine::Vector2Int cell,
                                                               bool ignoreBordersCheck = false) const;
    std::optional<engine::Vector2Int> GetCellIndexByWorldPosition(engine::Vector3 position,
                                                                  bool excludeInaccessible) const;
    std::optional<engine::Vector2Int> GetCellIndexByScreenPosition(engine::Vector3 position,
                                                                   bool excludeInaccessible) const;
    engine::Vector2 GetBubbleOffset(const Area& area) const;

    // Throws when the level has been replaced.
    game::Level& Level() const { return *_level; }
    // Row x, position y.
    const std::vector<std::vector<engine::Ref<LevelCellView>>>& Cells() const { return _cells; }
    const std::vector<engine::Ref<LevelAreaView>>& Areas() const { return _areas; }
    const std::vector<engine::Ref<LevelElementVisual>>& VisualElements() const { return _visualElements; }
    // The first element of this class, or null.
    template <class T>
    T* GetVisualElement() const {
        for (const auto& element : _visualElements) {
            if (T* found = engine::ComponentCast<T>(element.Get())) return found;
        }
        return nullptr;
    }

private:
    void CreateCells(const LevelViewTemplates& templates);
    void CreateArea(Area& area, const LevelViewTemplates& templates);

    engine::Ref<engine::Grid> _grid;
    engine::Ref<engine::Tilemap> _tilemap;
    engine::Ref<engine::Object> _cellsRoot;
    engine::Ref<engine::Object> _areasRoot;
    std::vector<engine::Ref<LevelElementVisual>> _visualElements;
    std::vector<AreaBubbleOffset> _areaBubbleOffsets;
    std::vector<engine::Ref<LevelObjectView>> _objectsToInit;

    engine::Container* _container = nullptr;
    CameraRoot* _cameraRoot = nullptr;
    engine::Ref<game::Level> _level;
    engine::Vector3 _tilemapToWorldOffset;
    std::vector<std::vector<engine::Ref<LevelCellView>>> _cells;
    std::vector<engine::Ref<LevelAreaView>> _areas;

    RECORD_FROM(engine::Component, LevelView, _grid, _tilemap, _cellsRoot, _areasRoot, _visualElements,
                _areaBubbleOffsets, _objectsToInit)
};

}  // namespace game
