/*
 * Sets a new view in motion in the way its spawn method asks for: it pops up after a delay, or
 * travels to its place. Methods that pop up share HideUntil, which keeps the object at scale zero
 * until its animation starts. Flights from a source take the place where the view already stands
 * as their end, move it to the start, and register the tween with the visual. So the view must be
 * placed, and its visual set, before OnSpawn runs.
 */
#include "simulation/visual_systems/view_spawner.h"

#include <cmath>

#include "board/merging/merge_system_settings.h"
#include "engine/animation/animator.h"
#include "engine/math/interpolate.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "framework/effects/tween_utils.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/requests/i_view_courier.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/visual_systems/arrivals.h"
#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

using namespace engine;

namespace {

// Tweens run before animators. So when the object is shown, it already has the first pose of the animation.
void HideUntil(float delay, Object& object, std::function<void()> play) {
    // Hidden at once, even if the delay is zero, and later shown at scale one, whatever its scale
    // was before.
    object.SetLocalScale({});
    After(delay, [&object, play = std::move(play)] {
        object.SetLocalScale(kOne3);
        play();
    }).BoundTo(object);
}

void GrowAfter(float delay, GameEntityView& view, const char* animation) {
    view.Animator->SetEnabled(false);
    HideUntil(delay, view.Owner(), [&view, animation] { view.Effects->PlayAnimation(animation); });
}

// The arc is higher for a long way, and flat if the way leads straight up or down on the screen.
float ArcHeight(Vector3 start, Vector3 end, const VisualSystemSettings::FlyToPositionSpawnMethodSettings& flight) {
    const float distance = Vector3::Distance(start, end);
    // Keeps the division below from dividing by zero when the view starts where it ends.
    if (distance == 0) return 0;
    // The share of the way that runs sideways. From (0, 0) to (3, 4) the distance is 5 and the
    // share 0.6, so the arc gets 0.6 of the interpolated height.
    const float sideways = std::abs(start.X - end.X) / distance;
    return sideways * Lerp(flight.MinExtraHeight, flight.MaxExtraHeight, distance / flight.MaxDistance);
}

void ShowBubbles(const GameEntityView& view, bool isShown) {
    if (EntityViewUI* bubbles = view.Visual->ViewUI()) bubbles->SetActive(isShown);
}

}  // namespace

// Switches the drawing order and the move effect together. A call with true needs a later one with
// false, which the flights make on completion.
void SetFlying(GameEntityView& view, bool isFlying) {
    view.Visual->SetFront(isFlying);
    view.Effects->SetEffect(ViewEffect::Move, isFlying);
}

void ViewSpawner::OnSpawn(const AppearSpawnMethod& method) const {
    HideUntil(method.Delay, View.Owner(), [&view = View] {
        view.Effects->PlayAnimation("Appear");
        view.AnimatorTrigger->TriggerPoolableAnimator("Appear");
        view.ParticlesTrigger->PlayPoolableParticles("Appearing");
    });
}

void ViewSpawner::OnSpawn(const EmergeSpawnMethod& method) const {
    HideUntil(method.Delay, View.Owner(), [&view = View, &merge = MergeSettings, isBig = method.IsBigMerge] {
        // Written before the animation starts, so that particles triggered by it find the flag of
        // this merge.
        view.ParticlesTrigger->Data.IsBigMerge = isBig;
        view.Effects->PlayAnimation(merge.GetNewObjectMergeAnimation(isBig));
    });
}

void ViewSpawner::OnSpawn(const SemiMergeSpawnMethod& method) const {
    GrowAfter(method.Delay, View, "Spawn");
    constexpr float kGrowing = 0.3f;
    // Makes windows wait: with a Delay of 0.5, the view counts as arriving for 0.8 seconds, and
    // Arrivals adds another 0.8 for looking at it.
    Arrivals.Expect(method.Delay + kGrowing);
}

void ViewSpawner::OnSpawn(const ReappearSpawnMethod& method) const { GrowAfter(method.Delay, View, "Reappear"); }

void ViewSpawner::OnSpawn(const FlyToPositionSpawnMethod& method) const {
    const auto& flight = Settings.FlyToPositionSpawnMethod;
    // Must be read before SetPosition moves the view to the start, or the flight would end where
    // it begins.
    const Vector3 end = View.Owner().Position();
    SetFlying(View, true);
    View.Effects->PlayAnimation("SpawnFromSource");
    View.Owner().SetPosition({method.StartingPosition.X, method.StartingPosition.Y, 0});
    View.Visual->AddTweenReference(MoveTo(View.Owner(), end, flight.Time).Ease(flight.Curve).OnComplete([&view = View] {
        SetFlying(view, false);
    }));
}

void ViewSpawner::OnSpawn(const EjectFromSourceMethod& method) const {
    const auto& flight = Settings.FlyToPositionSpawnMethod;
    const Vector3 start{method.StartingPosition.X, method.StartingPosition.Y, 0};
    const Vector3 end = View.Owner().Position();
    auto leave = [&view = View] {
        view.Effects->SetEffect(ViewEffect::Move, true);
        view.Effects->PlayAnimation("EjectFromSource");
    };
    // With a delay, the view is hidden now and leave runs later. Without one, leave runs now and
    // the view isn't hidden.
    method.Delay > 0 ? HideUntil(method.Delay, View.Owner(), leave) : leave();
    View.Owner().SetPosition(start);
    // The jump waits StartDelay longer than the animation: with a Delay of 0.5 and a StartDelay of
    // 0.1, the view shows at 0.5 and jumps at 0.6. It comes to the front when the jump starts.
    View.Visual->AddTweenReference(
        DoJumpMove(View.Owner(), end, flight.Time, ArcHeight(start, end, flight), flight.ExtraHeightCurve)
            .Ease(flight.Curve)
            .Delay(method.Delay + flight.StartDelay)
            .OnStart([&view = View] { view.Visual->SetFront(true); })
            .OnComplete([&view = View] { SetFlying(view, false); }));
}

void ViewSpawner::OnSpawn(const SuperWorkerSpawnMethod& method) const {
    View.Effects->PlayAnimation("SpawnWorker");
    View.Owner().SetPosition(method.StartPosition);
    View.Visual->AddTweenReference(MoveTo(View.Owner(), method.TargetPosition, Settings.FlyToPositionSpawnMethod.Time));
}

void ViewSpawner::OnSpawn(const DeliverySpawnMethod& method) const {
    auto* courier = dynamic_cast<IViewCourier*>(method.Courier.Get());
    if (!courier) return;
    // Set before the travel time is asked for below, so that the time is the one to this
    // destination.
    courier->SetDestination(method.Destination);
    View.Visual->SetFront(true);
    ShowBubbles(View, false);
    auto deliver = [&view = View, onDelivered = method.OnDelivered] {
        SetFlying(view, false);
        ShowBubbles(view, true);
        if (onDelivered) onDelivered(view.Entity);
    };
    View.Visual->AddTweenReference(After(courier->GetTimeToDestination(), deliver).BoundTo(View));
}

}  // namespace game
