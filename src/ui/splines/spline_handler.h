#pragma once

#include <memory>
#include <vector>

#include "engine/tasks/task.h"
#include "ui/splines/spline_object_handler.h"

namespace game {

struct SplineHandler;

using SplineObjectHandlers = std::vector<std::shared_ptr<SplineObjectHandler>>;

// Gives each object of a flight its place between the main curve (0) and the secondary one (1).
class ISplineValueProvider {
public:
    virtual ~ISplineValueProvider() = default;
    virtual float GetNext() = 0;
};

// Creates the objects of a flight, and activates each of them.
class ISplinePreprocessor {
public:
    virtual ~ISplinePreprocessor() = default;
    // If null, the places are random.
    virtual ISplineValueProvider* ValueProvider() { return nullptr; }
    virtual engine::Task<SplineObjectHandlers> PreProcess(const UISplineSettings* settings) = 0;
};

class ISplinePostprocessor {
public:
    virtual ~ISplinePostprocessor() = default;
    // Called for each object that arrives.
    virtual void Execute(SplineObjectHandler& handler, const SplineHandler& flight) = 0;
    // Called when nothing more will arrive, because the flight is over, has failed or was removed.
    virtual void OnEnded() {}
};

// One flight.
struct SplineHandler {
    const UISplineSettings* Settings = nullptr;
    SplineObjectHandlers Objects;
    std::shared_ptr<ISplinePostprocessor> Postprocessor;

    bool HasAllObjectsStarted() const { return !HasAny(SplineObjectState::Preprocessing); }
    bool HasAnyActiveObjects() const { return HasAny(SplineObjectState::Active); }
    // In seconds. These two throw while an object hasn't started yet.
    float GetClosestFinishTime() const;
    float GetLastFinishTime() const;
    // Throws when no object is moving.
    float GetClosestActiveTime() const;
    // For an object that hasn't started yet, the whole duration counts.
    float LongestTimeLeft() const;

private:
    bool HasAny(SplineObjectState state) const;
    void RequireAllStarted() const;
};

}  // namespace game
