#include "features/floating/views/floating_view.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/loop/frame_loop.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(game::FloatingView)
DEFINE_COMPONENT(game::FloatingGiftView)
DEFINE_COMPONENT(game::FloatingAdView)

namespace game {

using namespace engine;

void FloatingView::Init(Vector3 start, Vector3 end, Vector3 direction, float speed) {
    const float length = direction.Length();
    _velocity = length > 1e-5f ? direction * (speed / length) : Vector3{};
    _endPoint = end;
    Owner().SetPosition(start);
    StartMovement();
}

void FloatingView::FinishMovement() { Owner().Destroy(); }

void FloatingView::OnUpdate() {
    if (!_isMoving) return;
    const Vector3 position = Owner().Position() + _velocity * FrameLoop::Current().Clock().Delta;
    Owner().SetPosition(position);
    if ((_velocity.X > 0 && position.X >= _endPoint.X) || (_velocity.Y < 0 && position.Y <= _endPoint.Y))
        FinishMovement();
}

void FloatingGiftView::FlyToCell(Vector3 position, float seconds, const Curve& ease) {
    StopMovement();
    IsReleased = true;
    Sequence()
        .Append(MoveTo(Owner(), position, seconds).Ease(ease))
        .Join(ScaleTo(Owner(), 0.0f, seconds).Ease(ease))
        .Call([this] { FinishMovement(); })
        .BoundTo(*this);
}

}  // namespace game
