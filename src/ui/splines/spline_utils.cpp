/*
 * Works out how long each segment of a flight takes and how fast it is flown, and fits authored
 * curves between two given points. The timing rests on one relation: a segment's length is its
 * speed times its duration times the integral of its speed curve from 0 to 1. The settings give
 * the speed or the duration, and the relation yields the other. The remaining functions convert
 * and turn points. Apart from the generator behind Chance, nothing here keeps state between calls.
 */
#include "ui/splines/spline_utils.h"

#include "engine/animation/playing.h"
#include "engine/graphics/camera.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"

namespace game::spline_utils {

using namespace engine;

namespace {

constexpr int kSpeedSteps = 20;

Vector2 ScaledSizeOf(Frame& rect) { return rect.ActualSize() * rect.Owner().LocalScale().XY(); }

SegmentTimings TimingsAcross(Frame& rect, const UISplineSettings& settings, const BezierCurve& curve) {
    // Unlike ViewportToCanvasPosition, this doesn't move the origin to the middle. The timings
    // depend on distances alone, which such a shift wouldn't change.
    auto toRect = [size = ScaledSizeOf(rect)](Vector2 point) { return point * size; };
    return GetPathDurationAndSpeed(settings, curve.Compute(settings.PathResolution, toRect));
}

}  // namespace

float Chance() { return Playback::Current().NextFraction(); }

// The two ends count half and the inner points fully. For f(x) = x from 0 to 1 in 2 steps the sum
// is 0.5 + 0.5, and times the step of 0.5 that gives 0.5. There must be at least one step, as the
// range is divided by their number.
float Integrate(FunctionRef<float(float)> function, float xMin, float xMax, int steps) {
    float step = (xMax - xMin) / static_cast<float>(steps);
    float sum = (function(xMin) + function(xMax)) / 2;
    for (int i = 1; i < steps; ++i) sum += function(xMin + step * static_cast<float>(i));
    return sum * step;
}

float IntegrateCurve(const Curve& curve, float startTime, float endTime, int steps) {
    return Integrate([&curve](float time) { return curve.At(time); }, startTime, endTime, steps);
}

Vector2 ViewportToCanvasPosition(Vector2 canvasSize, Vector2 viewportPosition) {
    // On a canvas of 1000 by 600, the viewport's (0.5, 0.5) becomes (0, 0), and (1, 1) becomes
    // (500, 300).
    return viewportPosition * canvasSize - canvasSize / 2;
}

Vector2 RectToRelativePosition(Frame& rect, Vector2 rectPosition) {
    Vector2 size = ScaledSizeOf(rect);
    return {rectPosition.X / size.X, rectPosition.Y / size.Y};
}

Vector2 RelativeToRectPosition(Frame& rect, Vector2 relativePosition) { return relativePosition * ScaledSizeOf(rect); }

const Affine& GetCanvasMatrix(const Canvas& canvas) { return canvas.Owner().ToWorld(); }

Vector2 Rotate(Vector2 vector, float degrees) { return Affine::Placed({}, degrees).Direction(vector); }

Vector2 RotateAround(Vector2 point, Vector2 pivot, float degrees) { return pivot + Rotate(point - pivot, degrees); }

SegmentTimings GetPathDurationAndSpeed(const UISplineSettings& settings, const SplinePath& path) {
    // The loop below indexes the path's lengths by the settings' segments. Surplus segments of the
    // path are ignored.
    if (path.SegmentLengths.size() < settings.Segments.size())
        throw std::out_of_range("the flight " + settings.Name + " lists more segments than its curve has");
    SegmentTimings timings;
    for (size_t i = 0; i < settings.Segments.size(); ++i) {
        const SplineSegment& segment = settings.Segments[i];
        bool isBySpeed = segment.DurationMode == SplineDurationMode::Speed;
        float given = isBySpeed ? segment.Speed : segment.Duration;
        // With a constant speed curve of 1 and a length of 300, a given speed of 150 yields a
        // duration of 2, and a given duration of 2 yields a speed of 150.
        float divisor = IntegrateCurve(segment.SpeedCurve, kSpeedSteps) * given;
        float other = divisor > 0 ? path.SegmentLengths[i] / divisor : 0;
        // Without a positive divisor both modes store a duration of 0, even if one was given, so
        // that SplineObjectHandler jumps to the segment's end.
        timings.Durations.push_back(isBySpeed || divisor <= 0 ? other : given);
        timings.Speeds.push_back(isBySpeed ? given : other);
    }
    return timings;
}

SegmentTimings GetPathDurationAndSpeed(const UISplineSettings& settings, Frame& rect) {
    if (settings.CurveMode == CurveMode::Single) return TimingsAcross(rect, settings, settings.MainCurve);
    // Each call in Double mode draws a new number, so two calls with the same settings may return
    // different timings.
    float value = Chance();
    return TimingsAcross(rect, settings, settings.MainCurve.GetMiddleCurve(settings.SecondaryCurve, value));
}

std::pair<float, float> GetSegmentDurationAndSpeed(const UISplineSettings& settings, Frame& rect, int index) {
    // This times the main curve in both curve modes. An index without a segment makes at() throw.
    SegmentTimings timings = TimingsAcross(rect, settings, settings.MainCurve);
    return {timings.Durations.at(index), timings.Speeds.at(index)};
}

CurvePair CalculateCurves(const UISplineSettings& settings, Vector2 start, Vector2 target) {
    CurvePair curves{settings.MainCurve.WithEnds(start, target), std::nullopt};
    if (settings.CurveMode == CurveMode::Double) curves.Secondary = settings.SecondaryCurve.WithEnds(start, target);
    return curves;
}

// PathAlong in the manager multiplies a curve's points by the canvas size, so it needs viewport
// positions like these.
CurvePair CalculateWorldSpaceCurves(const UISplineSettings& settings, const Camera& camera, Vector3 startPosition,
                                    Vector3 targetPosition) {
    return CalculateCurves(settings, camera.WorldToViewport(startPosition), camera.WorldToViewport(targetPosition));
}

CurvePair CalculateCanvasSpaceCurves(const UISplineSettings& settings, const Camera& camera, Vector3 startPosition,
                                     Vector3 targetPosition) {
    return CalculateCurves(settings, camera.WorldToScreen(startPosition), camera.WorldToScreen(targetPosition));
}

}  // namespace game::spline_utils
