#pragma once

#include <functional>

#include "ui/splines/spline_handler.h"

namespace game {

class FlightTarget;

// What a flight does to its target. Each may be empty.
struct Landing {
    // With the start of the flight.
    std::function<void()> Hold = {};
    // At the first arrival: with the seconds until the last one, and whether all are under way.
    std::function<void(float secondsLeft, bool haveAllStarted)> First = {};
    std::function<void()> Each = {};
    // After First, when nothing more will arrive.
    std::function<void()> Last = {};
    // In place of First, when the flight fails, has no objects or is removed: lets go of what was held.
    std::function<void()> Missed = {};
};

// The target, which may be null, bounces and counts from the first arrival to the last.
Landing LandOn(engine::Ref<FlightTarget> target);
// The same for a row of items of any length: it bounces for as long as they keep coming.
Landing LandOneByOneOn(engine::Ref<FlightTarget> target);
Landing CallOnFirstArrival(std::function<void()> callback);

// Runs a Landing, and does away with each object that arrives.
class LandingPostprocessor final : public ISplinePostprocessor {
public:
    explicit LandingPostprocessor(Landing landing) : _landing(std::move(landing)) {}

    void Hold() const;
    void Execute(SplineObjectHandler& handler, const SplineHandler& flight) override;
    void OnEnded() override;

private:
    Landing _landing;
    bool _hasArrived = false;
};

}  // namespace game
