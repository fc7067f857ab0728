#pragma once

#include <memory>
#include <vector>

#include "engine/tasks/task.h"
#include "ui/splines/spline_object_handler.h"

namespace game {

struct SplineHandler;

using SplineObjectHandlers = std::vector<std::shared_ptr<SplineObjectHandler>>;

// Places object after object between the main curve, 0, and the secondary one, 1.
class ISplineValueProvider {
public:
    virtual ~ISplineValueProvider() = default;
    virtual float GetNext() = 0;
};

// Makes the objects of a flight, and sees to it that each is activated.
class ISplinePreprocessor {
public:
    virtual ~ISplinePreprocessor() = default;
    // Without one, chance places them.
    virtual ISplineValueProvider* ValueProvider() { return nullptr; }
    virtual engine::Task<SplineObjectHandlers> PreProcess(const UISplineSettings* settings) = 0;
};

class ISplinePostprocessor {
public:
    virtual ~ISplinePostprocessor() = default;
    // For each object that arrives.
    virtual void Execute(SplineObjectHandler& handler, const SplineHandler& flight) = 0;
    // Nothing more will arrive: the flight is over, has failed or was removed.
    virtual void OnEnded() {}
};

// One flight.
struct SplineHandler {
    const UISplineSettings* Settings = nullptr;
    SplineObjectHandlers Objects;
    std::shared_ptr<ISplinePostprocessor> Postprocessor;

    bool HasAllObjectsStarted() const { return !HasAny(SplineObjectState::Preprocessing); }
    bool HasAnyActiveObjects() const { return HasAny(SplineObjectState::Active); }
    // Seconds. These two throw while an object waits for its start.
    float GetClosestFinishTime() const;
    float GetLastFinishTime() const;
    // Throws when none is under way.
    float GetClosestActiveTime() const;
    // An object that waits counts with its whole duration.
    float LongestTimeLeft() const;

private:
    bool HasAny(SplineObjectState state) const;
    void RequireAllStarted() const;
};

}  // namespace game
