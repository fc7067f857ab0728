/*
 * Plays the ending that belongs to a destroy method, and sees to it that the view's object is
 * destroyed. Some endings start an effect or a flight and set the destruction by a fixed time,
 * while a merge and a flight into a building wait for the flight to complete. The type of the
 * method selects the overload.
 */
#include "simulation/visual_systems/view_destroyer.h"

#include "board/merging/merge_system_settings.h"
#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "features/production/views/random_resource_source_view_visual.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/i_item_receiver.h"

namespace game {

using namespace engine;

namespace {

// In seconds.
constexpr float kMergedLingerTime = 1;
constexpr float kSuperWorkerFlyTime = 0.42f;
constexpr float kHousePartFlyTime = 1;
constexpr float kHouseUpgradeFlyTime = 0.85f;
constexpr float kAviaryFlyTime = 1.2f;

void FlyInto(const GameEntityView& building, GameEntityView& view, float seconds) {
    // The receiver names the place to fly to, so it is asked before the flight starts.
    // OnItemArrived is the counterpart at the end. The cast throws std::bad_cast if the building's
    // visual can't receive items.
    const Vector3 slot = dynamic_cast<IItemReceiver&>(*building.Visual).ExpectItem();
    view.Effects->SetParameter("IsHouse", 0);
    view.Visual->SetFront(true);
    MoveTo(view.Visual->Owner(), slot, seconds).OnComplete([receiver = building.Visual, &view] {
        view.Owner().Destroy();
        if (receiver) dynamic_cast<IItemReceiver&>(*receiver).OnItemArrived();
    });
}

}  // namespace

void ViewDestroyer::Perform(const InstantDestroyMethod&) const { View.Destroy(); }

void ViewDestroyer::Perform(const DelayDestroyMethod& method) const { View.Owner().DestroyAfter(method.Delay); }

void ViewDestroyer::Perform(const DisappearDestroyMethod& method) const {
    After(method.Delay, [&view = View] { view.Effects->PlayAnimation("Disappear"); }).BoundTo(View);
    // Counts from now, not from the end of the delay: with a Delay of 0.2 and a Duration of 1, the
    // animation has 0.8 seconds.
    View.Owner().DestroyAfter(method.Duration);
}

void ViewDestroyer::Perform(const MergeDestroyMethod& method) const {
    Tween flight = MoveTo(View.Owner(), method.Position, method.FlyTime);
    if (MergeSettings.useDestroyCurve) {
        flight.Ease(MergeSettings.mergeDestroyCurve);
    } else {
        flight.Ease(MergeSettings.mergeDestroyEasing);
    }
    // Clears triggers that still wait, so that none of them starts another animation during the
    // flight.
    View.Animator->ResetTriggers();
    if (View.BackView) View.BackView->PlayAnimation("Idle");
    flight.OnComplete([&view = View, collapse = MergeSettings.GetOldObjectMergeAnimation(method.IsBigMerge)] {
        view.Effects->ForcePlay(collapse);
        // Leaves time for the collapse: with a FlyTime of 0.3, the object goes 1.3 seconds after
        // the start.
        view.Owner().DestroyAfter(kMergedLingerTime);
    });
}

void ViewDestroyer::Perform(const SuperWorkerDestroyMethod& method) const {
    View.Effects->PlayAnimation("UseWorker");
    MoveTo(View.Owner(), method.TargetView->Owner().Position(), kSuperWorkerFlyTime);
    // Twice the flight time is 0.84 seconds: 0.42 for the flight, and as much again at the target.
    View.Owner().DestroyAfter(2 * kSuperWorkerFlyTime);
}

void ViewDestroyer::Perform(const BuiltHousePartDestroyMethod& method) const {
    FlyInto(*method.HouseView, View, kHousePartFlyTime);
}

void ViewDestroyer::Perform(const UpgradeHouseDestroyMethod& method) const {
    View.Effects->PlayAnimation("HousePlace");
    View.Visual->SetFront(true);
    MoveTo(View.Owner(), method.HouseView->Visual->Owner().Position(), kHouseUpgradeFlyTime);
    // The same 0.85 seconds as the flight, so the view goes as it arrives.
    View.Owner().DestroyAfter(kHouseUpgradeFlyTime);
}

void ViewDestroyer::Perform(const FlyToAviaryDestroyMethod& method) const {
    if (View.BackView) View.BackView->SetActiveState(false);
    FlyInto(*method.AviaryView, View, kAviaryFlyTime);
}

void ViewDestroyer::Perform(const RandomResourceSourceDestroyMethod& method) const {
    dynamic_cast<RandomResourceSourceViewVisual&>(*View.Visual).PlayDestroy();
    View.Owner().DestroyAfter(method.Duration);
}

}  // namespace game
