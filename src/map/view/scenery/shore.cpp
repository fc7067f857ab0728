#include "map/view/scenery/shore.h"

#include <cmath>
#include <numbers>

#include "engine/loop/frame_loop.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"
#include "map/grid/level.h"
#include "map/grid/map_direction.h"
#include "map/view/level_view.h"
#include "map/view/scenery/scatter.h"

DEFINE_COMPONENT(game::ShorePass)
DEFINE_COMPONENT(game::Shore)

namespace game {

using namespace engine;

namespace {

// How far the open sea reaches, in cells from the middle of a coast cell.
constexpr float kOpenSeaReach = 1.65f;
constexpr float kNeighborReach = 0.52f;  // a little more than half a cell, so that there are no gaps
constexpr float kGrassEdge = 0.2f;       // further inland, the grass covers all passes

bool IsLand(Level& level, Vector2Int cell) { return level.IsCellExist(cell) && level.GetCell(cell).IsAccessible; }

bool IsCoast(Level& level, Vector2Int cell) {
    CellBlock around{cell - Vector2Int{1, 1}, {3, 3}};
    return IsLand(level, cell) && !around.All([&level](Vector2Int other) { return IsLand(level, other); });
}

float ReachTowards(Level& level, Vector2Int cell, Vector2Int side) {
    if (!IsLand(level, cell + side)) return kOpenSeaReach;
    bool isStraightCoast = !IsCoast(level, cell + side) && !IsLand(level, cell - side);
    return isStraightCoast ? -kGrassEdge : kNeighborReach;
}

}  // namespace

void Shore::SetVisual() {
    Ref<LevelView> view = Owner().GetAbove<LevelView>();
    Level& level = view->Level();
    auto middleOf = [&view](Vector2Int cell) { return view->GetWorldPositionByCellIndex(cell, true)->XY(); };
    Vector2 alongX = middleOf(kCellRight) - middleOf({});
    Vector2 alongY = middleOf(kCellUp) - middleOf({});

    std::vector<CoastPiece> coast;
    for (const LevelCell& levelCell : level.Cells()) {
        Vector2Int cell = levelCell.Position();
        if (!IsCoast(level, cell)) continue;
        Vector2 left = alongX * -ReachTowards(level, cell, kCellLeft);
        Vector2 right = alongX * ReachTowards(level, cell, kCellRight);
        Vector2 down = alongY * -ReachTowards(level, cell, kCellDown);
        Vector2 up = alongY * ReachTowards(level, cell, kCellUp);
        Vector2 position = Owner().FromWorld(middleOf(cell));
        coast.push_back({position, {left + down, right + down, right + up, left + up}});
        if (_leftCliff && !IsLand(level, cell + kCellLeft)) _leftCliff->Add(position);
        if (_rightCliff && !IsLand(level, cell + kCellUp)) _rightCliff->Add(position);
    }
    for (ShorePass* pass : Owner().AllBelow<ShorePass>()) pass->SetCoast(coast);
}

void ShorePass::SetCoast(std::vector<CoastPiece> coast) {
    _coast = std::move(coast);
    for (CoastPiece& piece : _coast) {
        for (Vector2& corner : piece.Corners) corner.Y -= _drop;
    }
}

void ShorePass::Draw(DrawList& list, const Affine& worldToScreen) const {
    double turn = (FrameLoop::Current().Clock().Time - _swellDelay) / _swellTime * 2 * std::numbers::pi;
    float scale = 1 + _swell * static_cast<float>(0.5 - 0.5 * std::cos(turn));
    Affine toScreen = worldToScreen * Owner().ToWorld();
    Vector2 margin = toScreen.Direction(_sprite->SizeInUnits());
    Rect seen =
        Rect::FromCorners(list.Clip().Position() - margin, list.Clip().Position() + list.Clip().Size() + margin);
    DrawOrder order = Place();

    for (const CoastPiece& piece : _coast) {
        if (!seen.Contains(toScreen.Point(piece.Position))) continue;
        Affine placement = Affine::Placed(piece.Position, 0, {scale, scale});
        DrawPart(list, order, toScreen * placement, *_sprite, Paint(), piece.Corners);
    }
}

}  // namespace game
