#pragma once

#include <optional>
#include <utility>

#include "engine/math/affine.h"
#include "ui/splines/ui_spline_settings.h"

namespace engine {
class Camera;
class Canvas;
class Frame;
}  // namespace engine

namespace game {

struct CurvePair {
    BezierCurve Main;
    std::optional<BezierCurve> Secondary;  // only in CurveMode::Double
};

namespace spline_utils {

// A random number from 0 up to 1. Flights have their own generator, so that pictures don't influence the game's draws.
float Chance();

// Uses the trapezoidal rule.
float Integrate(engine::FunctionRef<float(float)> function, float xMin, float xMax, int steps);
float IntegrateCurve(const engine::Curve& curve, float startTime, float endTime, int steps);
inline float IntegrateCurve(const engine::Curve& curve, int steps) { return IntegrateCurve(curve, 0, 1, steps); }

// The canvas has its origin in the middle.
engine::Vector2 ViewportToCanvasPosition(engine::Vector2 canvasSize, engine::Vector2 viewportPosition);
engine::Vector2 RectToRelativePosition(engine::Frame& rect, engine::Vector2 rectPosition);
engine::Vector2 RelativeToRectPosition(engine::Frame& rect, engine::Vector2 relativePosition);
const engine::Affine& GetCanvasMatrix(const engine::Canvas& canvas);
engine::Vector2 Rotate(engine::Vector2 vector, float degrees);
engine::Vector2 RotateAround(engine::Vector2 point, engine::Vector2 pivot, float degrees);

// A segment without a length, or one that could never be flown, takes no time. Throws when the path has too few
// segments.
SegmentTimings GetPathDurationAndSpeed(const UISplineSettings& settings, const SplinePath& path);
// For the authored curve across a frame.
SegmentTimings GetPathDurationAndSpeed(const UISplineSettings& settings, engine::Frame& rect);
std::pair<float, float> GetSegmentDurationAndSpeed(const UISplineSettings& settings, engine::Frame& rect, int index);

// The authored curves with their ends moved to these points. The first function takes the points as they are. The
// others convert them from the world, to the viewport or to the screen's pixels.
CurvePair CalculateCurves(const UISplineSettings& settings, engine::Vector2 start, engine::Vector2 target);
CurvePair CalculateWorldSpaceCurves(const UISplineSettings& settings, const engine::Camera& camera,
                                    engine::Vector3 startPosition, engine::Vector3 targetPosition);
CurvePair CalculateCanvasSpaceCurves(const UISplineSettings& settings, const engine::Camera& camera,
                                     engine::Vector3 startPosition, engine::Vector3 targetPosition);

}  // namespace spline_utils
}  // namespace game
