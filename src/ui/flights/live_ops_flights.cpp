/*
 * Sends the points and currencies of live events to the buttons of these events. The type of an
 * event chooses the spline, and its name is the id under which the button is found among the
 * FlightTargets. A missing button is treated in different ways: points and battle pass steps are
 * dropped silently, a currency is dropped with a logged error, and a mini event's flight fails.
 * Currency in the DovoredoVaru window needs no button, since the caller gives both ends.
 */
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/constants.h"
#include "ui/flights/flight_settings.h"
#include "ui/flights/flight_target.h"
#include "ui/flights/processors/flight_plan.h"
#include "ui/flights/processors/landing.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/settings/live_ops_ui_settings.h"

namespace game {

using namespace engine;

namespace {

// Must know the same ids as IsLiveOpsCurrency in counter_flights.cpp: one added only there would
// be sent here and throw.
LiveOpsType LiveOpsOfCurrency(std::string_view id) {
    if (id == Constants::kLotteryTickets) return LiveOpsType::Lottery;
    if (id == Constants::kPelkoShowCurrency) return LiveOpsType::PelkoShow;
    if (id == Constants::kDovoredoVaruCurrency) return LiveOpsType::DovoredoVaru;
    throw std::invalid_argument(Format("Live ops currency '{0}' not found!", id));
}

const UISplineSettings& SplineOfLiveOps(const FlightSettings& settings, LiveOpsType liveOpsType) {
    switch (liveOpsType) {
        case LiveOpsType::Lottery: return *settings.Lottery;
        case LiveOpsType::BattlePass: return *settings.BattlePass;
        case LiveOpsType::PelkoShow: return *settings.PelkoShow;
        case LiveOpsType::DovoredoVaru: return *settings.DovoredoVaru;
        default: throw std::out_of_range(Format("liveOpsType is {0}, which has no points that fly", liveOpsType));
    }
}

FlightPlan PlanOfPoints(const UISplineSettings& spline, std::vector<FlightPlan::Flyer> points, FlightPoint to) {
    return {.Settings = spline, .Flyers = std::move(points), .To = to, .Trail = TrailType::Bold};
}

// The co_return makes this a coroutine, so the exception is caught into the returned task. In a
// plain function it would be thrown at the caller.
Task<> FailedWith(std::exception_ptr failure) {
    std::rethrow_exception(failure);
    co_return;
}

}  // namespace

// This isn't a coroutine, so an exception from the lookups before Fly would escape to the caller
// directly. The handler around the whole body turns it into a failed task, and the caller has one
// way to learn of errors.
Task<> UIAnimationsManager::SendLiveOpsCurrencyUI(FlightPoint source, std::string_view resourceId, int value) try {
    LiveOpsType type = LiveOpsOfCurrency(resourceId);
    SpriteRef icon = _liveOpsIcons.TryGetValue(type, type);
    // A missing icon is only logged; the flight still goes ahead, and with it the landing on the
    // button.
    if (!icon) LogError("Can't find icon for live ops");
    std::string button = ToText(type);
    if (!_targets.Find(button)) {
        LogError("Button not found. Cant play spline animation.");
        return DoneTask();
    }
    return Fly(LandOn(_targets.Find(button)), [&] {
        int count = _settings.UiToUiQuantity.CalculateCount(value);
        return PlanOfPoints(SplineOfLiveOps(_settings, type), Swarm(count, source, icon), _targets.EndOf(button));
    });
} catch (...) {
    return FailedWith(std::current_exception());
}

// liveOpsType chooses the spline, visualType the button, and both together the icon, so one event
// can appear in the guise of another. The points fly to the very button that was found, without
// EndOf's detour to the portrait.
Task<> UIAnimationsManager::SendLiveOpsPointsToUI(const EntityPtr& sourceEntity, int objectCount,
                                                  LiveOpsType liveOpsType, LiveOpsType visualType) {
    // When an event ends, or while the game starts, points may be counted although there is no button to fly to.
    FlightTarget* button = _targets.Find(ToText(visualType));
    if (!button) return DoneTask();
    return Fly(LandOn(button), [&] {
        const UISplineSettings& spline = SplineOfLiveOps(_settings, liveOpsType);
        SpriteRef icon = _liveOpsIcons.TryGetValue(liveOpsType, visualType);
        if (!icon) LogError(Format("Can't find LO icon for type {0} and visual {1}", liveOpsType, visualType));
        int count = _settings.EntityToUiQuantity.CalculateCount(objectCount);
        return PlanOfPoints(spline, Swarm(count, PointOf(sourceEntity), icon), button->End());
    });
}

Task<> UIAnimationsManager::SendMiniLiveOpsPointsToUI(std::string_view id, SpriteRef icon, int pointsCount) {
    // The chance of -1 turns the x2 icon off. Zero wouldn't do, because the comparison is <= and a
    // roll of exactly 0 would pass, giving that point the empty icon.
    return SendMiniLiveOpsX2PointsToUI(id, icon, {}, pointsCount, -1);
}

Task<> UIAnimationsManager::SendMiniLiveOpsX2PointsToUI(std::string_view id, SpriteRef icon, SpriteRef x2Icon,
                                                        int pointsCount, float x2ParticleChance) {
    return Fly(LandOn(_targets.Find(id)), [&] {
        const FlightTarget& button = LiveOpsButton(id);
        // Without a StartPoint the points start at the place where they also end.
        FlightPoint from = button.StartPoint ? FlightPoint(*button.StartPoint) : button.End();
        std::vector<FlightPlan::Flyer> points = Swarm(_settings.UiToUiQuantity.CalculateCount(pointsCount), from, icon);
        for (FlightPlan::Flyer& point : points) {
            // Each point rolls for itself, so at a chance of 0.3 about 3 of 10 points get the x2
            // icon, but the number varies.
            if (spline_utils::Chance() <= x2ParticleChance) point.Icon = x2Icon;
        }
        return PlanOfPoints(*_settings.MiniLiveOps, std::move(points), button.End());
    });
}

void UIAnimationsManager::SendBattlePassCompleteStep(FlightPoint source, LiveOpsType visualType) {
    // While the window waited in the queue, the pass may have ended.
    FlightTarget* button = _targets.Find(ToText(visualType));
    if (!button) return;
    Fly(LandOn(button), [&] {
        return FlightPlan{.Settings = *_settings.BattlePassCompleteStep,
                          .Flyers = {{source}},
                          .To = button->End(),
                          .Template{"Flights/FinishedQuestSplineObject"}};
    }).Forget();
}

void UIAnimationsManager::SendDovoredoVaruCurrency(std::string_view resourceID, int amount, FlightPoint from,
                                                   FlightPoint to, Callback onFinish) {
    // onFinish is tied to the first object that arrives, so others may still be in the air when it
    // runs.
    Fly(CallOnFirstArrival(std::move(onFinish)), [&] {
        const ResourceAnimationData& data = AnimationDataOf(_settings.DovoredoVaruWindow, resourceID);
        int count = _settings.DovoredoVaruQuantity.CalculateCount(amount);
        return FlightPlan{*data.SplineSettings, Swarm(count, from, IconOf(resourceID)), to};
    }).Forget();
}

// For callers that can't go on without a button. Called inside a builder, its exception ends up in
// the flight's task. A hidden button is accepted, as Find may return one.
FlightTarget& UIAnimationsManager::LiveOpsButton(std::string_view id) const {
    if (FlightTarget* button = _targets.Find(id)) return *button;
    throw std::out_of_range(Format("Nothing can fly to the event {0}: no button is a FlightTarget for it.", id));
}

}  // namespace game
