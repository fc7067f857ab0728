/*
 * Builds a LevelConfig from an authored layout in three steps: the rows become ground cells, the
 * items are put on them, and then the areas are checked. The last two steps index the cells that
 * ReadRows made and rely on its promise of a non-empty rectangle, so it has to come first. The
 * first problem found throws through FailLayout, so ToConfig never returns a partly filled config.
 */
#include "map/levels/level_layout.h"

#include <algorithm>

#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "map/grid/cell_block.h"

DEFINE_RECORD(game::LevelConfig::CellPresetData)
DEFINE_RECORD(game::LevelConfig::AreaCellPreset)
DEFINE_RECORD(game::LevelConfig::AreaData)
DEFINE_RECORD(game::LevelLayout::Ground)
DEFINE_RECORD(game::LevelLayout::Item)
DEFINE_RECORD(game::LevelLayout)

namespace game {

using namespace engine;

namespace {

template <class... Values>
[[noreturn]] void FailLayout(const LevelLayout& layout, std::string_view reason, const Values&... values) {
    // The inner Format fills in the reason with its own numbering from {0}; the outer one then
    // puts the layout's Id in front.
    throw TemplateError(Format("layout '{0}': {1}", layout.Id, Format(reason, values...)));
}

std::vector<LevelConfig::CellsRow> ReadRows(const LevelLayout& layout) {
    std::vector<LevelConfig::CellsRow> rows;
    for (const std::string& text : layout.Rows) {
        // Taken before the row is added, so it is this row's index and the X of its cells. The
        // third sign of the second row thus becomes cell 1:2.
        size_t x = rows.size();
        std::vector<LevelConfig::Cell>& cells = rows.emplace_back().Cells;
        // Dropping empty pieces lets a row use several spaces between signs to line up its
        // columns.
        for (const std::string& sign : Split(text, ' ', EmptyPieces::Drop)) {
            const LevelLayout::Ground* ground = layout.Legend.Find(sign);
            if (!ground) FailLayout(layout, "the sign \"{0}\" at {1}:{2} is not in the legend", sign, x, cells.size());
            LevelConfig::Cell& cell = cells.emplace_back();
            cell.AreaIndex = ground->AreaIndex;
            cell.IsAccessible = ground->IsAccessible;
            cell.IgnoreFog = ground->IgnoreFog;
            cell.BiomeIndex = ground->BiomeIndex;
        }
        // Equal lengths let later code take the column count from the first row alone.
        if (cells.size() != rows.front().Cells.size()) {
            FailLayout(layout, "row {0} has {1} cells, but row 0 has {2}", x, cells.size(), rows.front().Cells.size());
        }
    }
    // All rows are as long as the first by now, so looking at that one is enough.
    if (rows.empty() || rows.front().Cells.empty()) FailLayout(layout, "it has no cells");
    return rows;
}

// Returns the cell for writing, once it is known to be inside the grid and accessible. Requires at
// least one row, since the width comes from the first; the text in what only names the culprit in
// the error.
LevelConfig::Cell& LandAt(const LevelLayout& layout, LevelConfig& config, Vector2Int at, std::string_view what) {
    CellBlock grid{{}, {static_cast<int>(config.Cells.size()), static_cast<int>(config.Cells.front().Cells.size())}};
    if (!grid.Contains(at) || !config.GetCell(at).IsAccessible) {
        FailLayout(layout, "{0} at {1}:{2} is not on land", what, at.X, at.Y);
    }
    return config.Cells[at.X].Cells[at.Y];
}

void PutItems(const LevelLayout& layout, LevelConfig& config) {
    for (const LevelLayout::Item& item : layout.Items) {
        for (Vector2Int at : item.At) {
            LevelConfig::Cell& cell = LandAt(layout, config, at, item.Id);
            // An empty EntityId marks a cell as free, so a second item on the same cell is an
            // error and doesn't replace the first.
            if (!cell.EntityId.empty()) {
                FailLayout(layout, "{0} and {1} both stand at {2}:{3}", cell.EntityId, item.Id, at.X, at.Y);
            }
            cell.EntityId = item.Id;
            cell.SelfDestroyOnCellCleared = item.SelfDestroyOnCellCleared;
            // Each side adds its flag to those already set, starting from None.
            for (BlockDirections side : item.Blocks) cell.BlockDirections = cell.BlockDirections | side;
        }
    }
}

// Without a starting position, an area would stay hidden for ever.
void CheckAreas(const LevelLayout& layout, LevelConfig& config) {
    for (const auto& [sign, ground] : layout.Legend) {
        auto area = std::ranges::find(layout.Areas, ground.AreaIndex, &LevelConfig::AreaData::AreaIndex);
        if (area == layout.Areas.end()) FailLayout(layout, "area {0} is not listed in Areas", ground.AreaIndex);
        for (Vector2Int start : area->StartingPositions) {
            // LandAt rejects a start outside the grid or on inaccessible ground before the areas
            // are compared.
            if (LandAt(layout, config, start, "the start").AreaIndex != area->AreaIndex) {
                FailLayout(layout, "the start {0}:{1} lies outside of area {2}", start.X, start.Y, area->AreaIndex);
            }
        }
    }
}

}  // namespace

LevelConfig LevelLayout::ToConfig() const {
    // The values are matched to the fields of LevelConfig by position, so a change in the order of
    // those fields has to be repeated here.
    LevelConfig config{Id,           Template, Position, Areas, ReadRows(*this), CameraBorders, CameraDefaultPosition,
                       EntityPresets};
    PutItems(*this, config);
    CheckAreas(*this, config);
    return config;
}

}  // namespace game
