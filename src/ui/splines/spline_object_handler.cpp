/*
 * Flies one object along a path of straight pieces by setting its owner's local position and
 * scale. SetPath must supply points and timings before the first Advance, which reads both.
 * Distance and time progress separately: Walk moves _pathIndex from point to point, while the
 * elapsed seconds move _segmentIndex. Activate and Release each accept a single state and log an
 * error for the others.
 */
#include "ui/splines/spline_object_handler.h"

#include <numeric>

#include "engine/log/log.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::SplineObject)

namespace game {

using namespace engine;

namespace {

// In canvas units.
constexpr float kShortestStep = 0.1f;

}  // namespace

std::shared_ptr<SplineObjectHandler> SplineObjectHandler::Create(SplineObject& object, CurvePair curves) {
    auto handler = std::make_shared<SplineObjectHandler>();
    handler->Object = object;
    handler->Curves = std::move(curves);
    object.Handler = handler;
    return handler;
}

void SplineObjectHandler::SetPath(std::shared_ptr<const SplinePath> path,
                                  std::shared_ptr<const SegmentTimings> timings) {
    Path = std::move(path);
    Timings = std::move(timings);
    Duration = std::accumulate(Timings->Durations.begin(), Timings->Durations.end(), 0.f);
    Object->Owner().SetLocalPosition(Path->Points.at(0));
}

void SplineObjectHandler::Activate() {
    if (State != SplineObjectState::Preprocessing)
        return LogError(Format("Trying to activate object that is not preprocessing. State: {0}", State));
    State = SplineObjectState::Active;
    Object->OnActivation();
}

void SplineObjectHandler::Release() {
    if (State != SplineObjectState::Active)
        return LogError(Format("Trying to release object that is not active. State: {0}", State));
    State = SplineObjectState::Reached;
    // Object is tested because the manager runs the postprocessor just before this, and that may
    // have destroyed it.
    if (Object) Object->OnRelease();
}

void SplineObjectHandler::Advance(const UISplineSettings& settings, float seconds) {
    // This must come first, because the division below needs a duration above zero.
    SkipEmptySegments();
    if (_segmentIndex >= Timings->Durations.size()) return;
    const SplineSegment& segment = settings.Segments[_segmentIndex];
    float duration = Timings->Durations[_segmentIndex];
    float done = _segmentTime / duration;
    Walk(Timings->Speeds[_segmentIndex] * seconds * segment.SpeedCurve.At(done));
    Object->Owner().SetLocalScale(kOne3 * segment.ScaleCurve.At(done));

    CurrentTime += seconds;
    _segmentTime += seconds;
    // The surplus carries over: a segment of 0.5 seconds that has reached 0.52 leaves 0.02 to the
    // next one.
    if (_segmentTime > duration && _pathIndex < Path->Points.size()) {
        _segmentTime -= duration;
        ++_segmentIndex;
    }
}

void SplineObjectHandler::SkipEmptySegments() {
    for (; _segmentIndex < Timings->Durations.size() && Timings->Durations[_segmentIndex] <= 0; ++_segmentIndex) {
        auto end = static_cast<size_t>(Path->SegmentIndices[_segmentIndex + 1]);
        // If the target point lies beyond the segment's end, the object has already passed that
        // end and isn't pulled back.
        if (_pathIndex > end) continue;
        Object->Owner().SetLocalPosition(Path->Points[end]);
        _pathIndex = end;
    }
}

void SplineObjectHandler::Walk(float step) {
    Vector2 position = Object->Owner().LocalPosition().XY();
    // A step of 5 with the point 3 away moves by 3, selects the next point and spends the other 2
    // towards it. A step that ends short of the point keeps the index.
    while (step > kShortestStep && _pathIndex < Path->Points.size()) {
        Vector2 next = MoveTowards(position, Path->Points[_pathIndex], step);
        step -= Vector2::Distance(std::exchange(position, next), next);
        if (step > kShortestStep) ++_pathIndex;
    }
    Object->Owner().SetLocalPosition(position);
}

}  // namespace game
