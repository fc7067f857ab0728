/*
 * Turns the arrivals of flying objects into effects on a target. LandingPostprocessor disposes of
 * each object that arrives and calls First for the first one only; at the end it calls Last if
 * something arrived, otherwise Missed. LandOn and LandOneByOneOn fill these functions for a target
 * that may be gone by then, so they test it on each call.
 */
#include "ui/flights/processors/landing.h"

#include "engine/scene/object.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/objects/bursting_spline_object.h"
#include "ui/flights/objects/new_quest_spline_object.h"

namespace game {

using namespace engine;

namespace {

void DoAwayWith(SplineObject& object) {
    if (auto* bursting = dynamic_cast<BurstingSplineObject*>(&object)) return bursting->OnReach();
    // The part of a quest's preview is needed again.
    if (!dynamic_cast<NewQuestSplineObject*>(&object)) object.Owner().Destroy();
}

}  // namespace

Landing LandOn(Ref<FlightTarget> target) {
    Landing landing;
    landing.Hold = [target] {
        if (target) target->Hold();
    };
    landing.First = [target](float secondsLeft, bool) {
        if (!target) return;
        target->Animate(secondsLeft);
        target->Arrived();
    };
    landing.Missed = [target] {
        if (target) target->Release();
    };
    return landing;
}

Landing LandOneByOneOn(Ref<FlightTarget> target) {
    Landing landing = LandOn(target);
    // First and Last are separate functions, so they share this flag through a pointer.
    auto isEndless = std::make_shared<bool>(false);
    landing.First = [target, isEndless, atOnce = landing.First](float secondsLeft, bool haveAllStarted) {
        // If all have started, the plain landing will do. Otherwise more items may come, so the
        // bounce runs until Last stops it.
        if (haveAllStarted || !target) return atOnce(secondsLeft, true);
        *isEndless = true;
        if (target->Bounce) target->Bounce->Activate();
        target->Arrived();
    };
    landing.Last = [target, isEndless] {
        if (!*isEndless || !target) return;
        if (target->Bounce) target->Bounce->Stop();
        if (target->Counter) target->Animate(0);
    };
    return landing;
}

Landing CallOnFirstArrival(std::function<void()> callback) {
    if (!callback) return {};
    return {.First = [callback](float, bool) { callback(); }, .Missed = callback};
}

void LandingPostprocessor::Hold() const {
    if (_landing.Hold) _landing.Hold();
}

void LandingPostprocessor::Execute(SplineObjectHandler& handler, const SplineHandler& flight) {
    DoAwayWith(*handler.Object);
    // The flag is set even when First is empty, because OnEnded chooses by it between Last and
    // Missed.
    if (!std::exchange(_hasArrived, true) && _landing.First)
        _landing.First(std::max(flight.LongestTimeLeft(), 0.f), flight.HasAllObjectsStarted());
    if (_landing.Each) _landing.Each();
}

void LandingPostprocessor::OnEnded() {
    // The flight's handle may be kept, but must not keep the callbacks alive.
    Landing landing = std::exchange(_landing, {});
    // _landing is already empty here, so a second OnEnded calls nothing.
    if (const auto& end = _hasArrived ? landing.Last : landing.Missed) end();
}

}  // namespace game
