#include "map/view/object_placers.h"

#include <cmath>
#include <numbers>
#include <stdexcept>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::GridPlacer)
DEFINE_RECORD(game::PositionPlacer::SceneObjectPosition)
DEFINE_COMPONENT(game::PositionPlacer)

namespace game {

using namespace engine;

void GridPlacer::Place() {
    if (RowSize < 1) throw std::invalid_argument(Owner().Path() + ": RowSize must be at least 1");
    if (Objects.empty()) return;
    int count = static_cast<int>(Objects.size());
    int rows = (count + RowSize - 1) / RowSize;
    int columns = (count + rows - 1) / rows;
    float radians = Angle * std::numbers::pi_v<float> / 180;
    Vector2 right{std::cos(radians), std::sin(radians)};
    Vector2 up{-right.Y, right.X};

    for (int i = 0; i < count; ++i) {
        auto row = static_cast<float>(ReverseRows ? rows - i / RowSize : i / RowSize);
        auto column = static_cast<float>(ReverseColumns ? columns - i % RowSize : i % RowSize);
        Vector2 point = Size * Vector2{column, row} + AxisVector * Vector2{row, column};
        Objects[i]->SetLocalPosition(Offset + right * point.X + up * point.Y);
    }
}

void PositionPlacer::Place() {
    for (const SceneObjectPosition& entry : Objects) entry.Object->SetLocalPosition(Offset + entry.Position * Scale);
}

}  // namespace game
