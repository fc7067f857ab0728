/*
 * Keeps the register of places where flights can end and finds one by id. Targets add themselves
 * in Construct; they aren't taken out when destroyed, so Add drops the null references and Find
 * skips them.
 */
#include "ui/flights/flight_target.h"

#include "engine/scene/define_component.h"
#include "save/constants.h"
#include "ui/counters/currency_view_model.h"
#include "ui/effects/bounce_effect_controller.h"

DEFINE_COMPONENT(game::FlightTarget)

namespace game {

using namespace engine;

void FlightTarget::Construct(FlightTargets& targets) { targets.Add(*this); }

FlightPoint FlightTarget::End() const { return Point ? *Point : Owner(); }

void FlightTarget::Hold() {
    if (Counter) Counter->HoldForFlight();
    Held();
}

// Raises no event: Arrived comes from Release alone.
void FlightTarget::Animate(float seconds) {
    if (Counter) Counter->Animate(seconds, true);
    if (Bounce) Bounce->PlayTime(seconds, 1);
}

void FlightTarget::Release() {
    if (Counter) Counter->Release();
    Arrived();
}

void FlightTargets::Add(FlightTarget& target) {
    std::erase(_targets, nullptr);
    _targets.push_back(target);
}

FlightTarget* FlightTargets::Find(std::string_view id) const {
    FlightTarget* hidden = nullptr;
    for (const Ref<FlightTarget>& target : _targets) {
        if (!target || id.empty() || (target->Id != id && target->InstanceId != id)) continue;
        if (target->IsWorking()) return target.Get();
        if (!hidden) hidden = target.Get();
    }
    const bool hasStandIn = hidden && hidden->StandIn && hidden->StandIn->IsWorking();
    return hasStandIn ? hidden->StandIn.Get() : hidden;
}

FlightPoint FlightTargets::EndOf(std::string_view id) const {
    const FlightTarget* target = Find(id);
    if (!target || !target->IsWorking()) target = Find(Constants::kPlayerExperienceId);
    return target ? target->End() : FlightPoint();
}

}  // namespace game
