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

// While its object is shown, flights to this id end there. A feature's button needs nothing else:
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
    std::string InstanceId;  // to tell several events of one type apart
    // All of these may be null.
    engine::Ref<engine::Object> Point;       // the exact end of the flights, instead of the object's middle
    engine::Ref<engine::Object> StartPoint;  // where the points of a mini event start
    engine::Ref<BounceEffectController> Bounce;
    engine::Ref<CurrencyViewModel> Counter;  // waits for the flight, and then counts
    engine::Ref<FlightTarget> StandIn;       // receives the flights while this one is hidden

    // Raised when something flies here. What that will change should wait for it.
    engine::Event<> Held;
    // Raised once for each flight, when its first object arrives, or when it is clear that none will. Show the real
    // values then.
    engine::Event<> Arrived;

    void Construct(FlightTargets& targets);
    FlightPoint End() const;

    void Hold();
    // Bounces and counts for this many seconds.
    void Animate(float seconds);
    void Release();

    BOUND(Id, InstanceId, Held, Arrived)
    RECORD_FROM(engine::Component, FlightTarget, Id, InstanceId, Point, StartPoint, Bounce, Counter)
};

class FlightTargets {
public:
    void Add(FlightTarget& target);
    // Looks for the id among both kinds of ids. Prefers a shown target, then a hidden one or its stand-in; null when
    // there is none.
    FlightTarget* Find(std::string_view id) const;
    // If the target is hidden or doesn't exist, things fly to the player's portrait.
    FlightPoint EndOf(std::string_view id) const;

private:
    std::vector<engine::Ref<FlightTarget>> _targets;
};

}  // namespace game
