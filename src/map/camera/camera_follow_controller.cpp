/*
 * Lets the rig close in on a moving target by shrinking the offset between them to zero, with a
 * check of the soft border after each step.
 */
#include "map/camera/camera_follow_controller.h"

#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"

DEFINE_COMPONENT(game::CameraFollowController)

namespace game {

using namespace engine;

void CameraFollowController::Follow(Object* target, Vector3 finalPosition, FollowOptions options) {
    if (!IsActive && !options.IgnoreActiveState) return;
    // Takes back the blocker of an earlier flight, which Begin would otherwise report as a
    // duplicate.
    End();
    Begin(target, options.TargetZoom);
    _finalPosition = finalPosition;

    // If the rig starts 8 units away, it is 4 units from the target's present position once half
    // of the offset is left.
    Vector3 offset = target ? _rootTransform->Position() - target->Position() : Vector3{};
    auto closeIn = [this](Vector3 left) {
        if (_target) _rootTransform->SetPosition(_target->Position() + left);
    };
    Run(Animate(offset, Vector3{}, _followDuration, closeIn), [this] { Step(); }, [this] { End(); });
}

void CameraFollowController::Step() {
    _borderProcessor->CheckBorders(BorderCheckType::Soft);
    // This measures how far the target, not the rig, is from the final position.
    if (!_target || IsStuck() || IsTargetNear(_finalPosition) || IsOverdue()) return End();
    Advance();
}

}  // namespace game
