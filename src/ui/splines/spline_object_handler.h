#pragma once

#include <memory>

#include "ui/splines/spline_object.h"
#include "ui/splines/spline_utils.h"

namespace game {

enum class SplineObjectState { Preprocessing, Active, Reached };
ENUM_NAMES(SplineObjectState, Preprocessing, Active, Reached)

// Moves one object along its path. The flight ends when its time is over, wherever the object is then.
class SplineObjectHandler {
public:
    // From then on the object refers to it.
    static std::shared_ptr<SplineObjectHandler> Create(SplineObject& object, CurvePair curves);

    engine::Ref<SplineObject> Object;
    CurvePair Curves;
    SplineObjectState State = SplineObjectState::Preprocessing;
    // The other objects of the flight may use the same two.
    std::shared_ptr<const SplinePath> Path;
    std::shared_ptr<const SegmentTimings> Timings;
    float Duration = 0;
    float CurrentTime = 0;

    float TimeLeft() const { return Duration - CurrentTime; }
    bool HasArrived() const { return CurrentTime > Duration || _segmentIndex >= Timings->Durations.size(); }

    // Puts the object at the beginning of the path.
    void SetPath(std::shared_ptr<const SplinePath> path, std::shared_ptr<const SegmentTimings> timings);
    void Activate();
    void Advance(const UISplineSettings& settings, float seconds);
    void Release();

private:
    void SkipEmptySegments();
    void Walk(float step);

    float _segmentTime = 0;
    size_t _segmentIndex = 0;
    size_t _pathIndex = 1;  // the index of the point that it flies to
};

}  // namespace game
