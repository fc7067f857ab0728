#pragma once

#include <memory>

#include "ui/splines/spline_object.h"
#include "ui/splines/spline_utils.h"

namespace game {

enum class SplineObjectState { Preprocessing, Active, Reached };
ENUM_NAMES(SplineObjectState, Preprocessing, Active, Reached)

// Where one flying object is on its way. Its flight ends by time, wherever it is then.
class SplineObjectHandler {
public:
    // The object refers to it from now on.
    static std::shared_ptr<SplineObjectHandler> Create(SplineObject& object, CurvePair curves);

    engine::Ref<SplineObject> Object;
    CurvePair Curves;
    SplineObjectState State = SplineObjectState::Preprocessing;
    // Both may be shared with the other objects of the flight.
    std::shared_ptr<const SplinePath> Path;
    std::shared_ptr<const SegmentTimings> Timings;
    float Duration = 0;
    float CurrentTime = 0;

    float TimeLeft() const { return Duration - CurrentTime; }
    bool HasArrived() const { return CurrentTime > Duration || _segmentIndex >= Timings->Durations.size(); }

    // Puts the object at the path's start.
    void SetPath(std::shared_ptr<const SplinePath> path, std::shared_ptr<const SegmentTimings> timings);
    void Activate();
    void Advance(const UISplineSettings& settings, float seconds);
    void Release();

private:
    void SkipEmptySegments();
    void Walk(float step);

    float _segmentTime = 0;
    size_t _segmentIndex = 0;
    size_t _pathIndex = 1;  // the point that it is heading for
};

}  // namespace game
