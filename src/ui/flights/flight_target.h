#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/events/event.h"
#include "engine/scene/component.h"
#include "ui/flights/flight_point.h"

namespace game {

class BounceEffectController;
class CurrencyViewModel;
class FlightTargets;

// Makes its object the end of the flights to an id, while it is shown. That is all that a feature's button needs:
//
//     <FlightTarget Id="Travel" Bounce="."/> <Bind Arrived="UpdateIndications"/>
//
// The ids are the names of ResourceTarget and of LiveOpsType, and those below.
class FlightTarget : public engine::Component {
public:
    static constexpr char kTravel[] = "Travel";
    static constexpr char kQuests[] = "Quests";
    static constexpr char kWorkers[] = "Workers";
    static constexpr char kZooFood[] = "ZooFood";
    static constexpr char kAnimalFeed[] = "AnimalFeed";
    static constexpr char kProductionBooster[] = "ProductionBooster";

    std::string Id;
    std::string InstanceId;  // of one event among several of a type
    // All of these may be absent.
    engine::Ref<engine::Object> Point;       // in place of its own middle
    engine::Ref<engine::Object> StartPoint;  // of a mini event's points
    engine::Ref<BounceEffectController> Bounce;
    engine::Ref<CurrencyViewModel> Counter;  // waits for the flight, and then rolls
    engine::Ref<FlightTarget> StandIn;       // takes what comes while this one is hidden

    // Something is in the air: what it will change should wait.
    engine::Event<> Held;
    // Once for each flight: its first object is here, or none will come. Show what is true now.
    engine::Event<> Arrived;

    void Construct(FlightTargets& targets);
    FlightPoint End() const;

    void Hold();
    // Bounces and counts for so many seconds.
    void Animate(float seconds);
    void Release();

    BOUND(Id, InstanceId, Held, Arrived)
    RECORD_FROM(engine::Component, FlightTarget, Id, InstanceId, Point, StartPoint, Bounce, Counter)
};

class FlightTargets {
public:
    void Add(FlightTarget& target);
    // By either of its ids: the first that is shown, else the first that is hidden or its stand-in, else null.
    FlightTarget* Find(std::string_view id) const;
    // While the target is hidden or there is none, things fly to the player's portrait.
    FlightPoint EndOf(std::string_view id) const;

private:
    std::vector<engine::Ref<FlightTarget>> _targets;
};

}  // namespace game
