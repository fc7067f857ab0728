/*
 * Plays a looping drag: an object glides from one place to another while a hand is shown on it.
 * Both views start through Demonstrate, which stores the route, and StartAnimation builds the
 * repeating sequence from it. The entity view also watches the real item in each update and then
 * restarts the drag or destroys itself.
 */
#include "tutorial/helper/hand_demonstration.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/space/collider.h"
#include "engine/ui/widgets/image.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::HandDemonstration)
DEFINE_COMPONENT(game::TutorialEntityView)
DEFINE_COMPONENT(game::TutorialUIView)

namespace game {

using namespace engine;

namespace {

// The hand appears at this distance and moves to its place, so that the player notices it.
constexpr float kRunUp = 1.25f;
// Below this distance there is no usable direction, and the division by the distance could be one
// by zero.
constexpr float kSamePlace = 0.00001f;

}  // namespace

void HandDemonstration::Demonstrate(Object& moved, Vector3 from, Vector3 to) {
    const float distance = Vector3::Distance(from, to);
    _moved = moved;
    _default = from;
    _target = to;
    // The start lies behind `from`, on the line away from the target. From x = 0 to x = 5 the
    // factor is 1.25 / 5 = 0.25, so it starts at x = -1.25.
    _start = distance > kSamePlace ? from - (to - from) * (kRunUp / distance) : from;
    StartAnimation();
}

// The old sequence has to end first, or two would move the same object. The hand is hidden during
// the run-up and appears at _default.
void HandDemonstration::StartAnimation() {
    _sequence.Kill();
    Owner().SetActive(true);
    _moved->SetPosition(_start);
    ShowHand(false);
    _sequence = Sequence()
                    .Append(Glide(_start, _default, reachDuration))
                    .Call([this] { ShowHand(true); })
                    .Wait(pauseDuration)
                    .Append(Glide(_default, _target, moveDuration))
                    .Call([this] { ShowHand(false); })
                    .Wait(endDelay)
                    .BoundTo(*this)
                    .Repeat();
}

void HandDemonstration::StopAnimation() {
    _sequence.Kill();
    Owner().SetActive(false);
}

Tween HandDemonstration::Glide(Vector3 from, Vector3 to, float seconds) {
    return Animate(from, to, seconds, [this](Vector3 position) { _moved->SetPosition(position); });
}

void HandDemonstration::PutHandAt(Vector3 grip) { visual->SetLocalPosition(grip); }

Vector3 HandDemonstration::Grip() const { return visual->LocalPosition(); }

void HandDemonstration::ShowHand(bool isShown) {
    visual->SetActive(isShown);
    fxObject->SetLocalScale(isShown ? kOne3 : Vector3());
    if (isShown) handAnimator->SetTrigger("Tap");
}

void TutorialEntityView::SetData(GameEntityView& view, Vector3 targetPosition) {
    View = view;
    Demonstrate(view.Owner(), view.Owner().Position(), targetPosition);
}

void TutorialEntityView::SetItem(GameEntityView& item) {
    const auto* picture = item.Owner().GetBelow<Collider>();
    _item = item;
    _itemPlace = item.Owner().Position();
    _grip = picture ? Vector3(picture->TouchPoint()) : _itemPlace;
    if (picture) PutHandAt(_grip - _itemPlace);
}

void TutorialEntityView::OnUpdate() {
    // A missing item counts as moved. After GoWithItem, SetItem must therefore be called before
    // the next update, or the view destroys itself.
    const bool hasMoved = !_item || _item->Owner().Position() != _itemPlace;
    if (_goesWithItem && hasMoved) return Owner().Destroy();
    if (!_item) return;
    if (hasMoved && HasLanded()) {
        // This stores the new place, so the next update no longer sees a move. View must be set by
        // then.
        SetItem(*_item);
        Demonstrate(View->Owner(), _itemPlace, TargetPosition());
    }
    _bubbles.KeepOff(*_item, _grip);
}

// Compares with the position at the previous call, so it needs two equal readings in a row: 3, 5,
// 5 gives true only at the last.
bool TutorialEntityView::HasLanded() {
    const Vector3 now = _item->Owner().Position();
    return std::exchange(_itemNow, now) == now;
}

void TutorialUIView::SetData(Vector3 basePosition, Vector3 targetPosition) {
    Demonstrate(*parentTransform, basePosition, targetPosition);
}

void TutorialUIView::SetIcon(SpriteRef icon) { image->Sprite = std::move(icon); }

}  // namespace game
