#include "map/view/scenery/drift.h"

#include <cmath>
#include <numbers>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::Drift)

namespace game {

using namespace engine;

void Drift::OnStarted() { _start = Owner().LocalPosition(); }

void Drift::OnUpdate() {
    double time = FrameLoop::Current().Clock().Time;
    Vector3 position = _start;
    if (double length = _between.Y - _between.X; length > 0) {
        double way = _start.X - _between.X + _speed * time;
        position.X = _between.X + static_cast<float>(way - std::floor(way / length) * length);
    }
    double turn = time / _swayTime * 2 * std::numbers::pi + _start.X;
    Vector2 swing{static_cast<float>(std::sin(turn)), static_cast<float>(std::cos(turn))};
    Owner().SetLocalPosition(position + _sway * swing);
}

}  // namespace game
