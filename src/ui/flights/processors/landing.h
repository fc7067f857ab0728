#pragma once

#include <functional>

#include "ui/splines/spline_handler.h"

namespace game {

class FlightTarget;

// What a flight does to its target. Each function may be empty.
struct Landing {
    // Called when the flight starts.
    std::function<void()> Hold = {};
    // Called when the first object arrives, with the seconds until the last one, and whether all have started.
    std::function<void(float secondsLeft, bool haveAllStarted)> First = {};
    std::function<void()> Each = {};
    // Called after First, when nothing more will arrive.
    std::function<void()> Last = {};
    // Called instead of First when the flight fails, has no objects or is removed. It must release what Hold has held.
    std::function<void()> Missed = {};
};

// The target bounces and counts from the first arrival to the last. It may be null.
Landing LandOn(engine::Ref<FlightTarget> target);
// The same for any number of items that arrive one by one: it bounces as long as they keep coming.
Landing LandOneByOneOn(engine::Ref<FlightTarget> target);
Landing CallOnFirstArrival(std::function<void()> callback);

// Calls the functions of a Landing, and destroys each object that arrives.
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
