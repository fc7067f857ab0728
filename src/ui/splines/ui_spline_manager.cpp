/*
 * Runs the flights: Use builds one, and OnUpdate then moves its active objects each frame until
 * the flight is over. Use waits for the preprocessor to deliver the objects, and LayPaths gives
 * each a path and timings. When an object arrives, the postprocessor is executed and the object is
 * released. Once all objects have started and none is active, RemoveHandler drops the flight and
 * tells the postprocessor that it has ended. _handlers holds the running flights, and callbacks
 * may change it in the middle of an update.
 */
#include "ui/splines/ui_spline_manager.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"

DEFINE_COMPONENT(game::UISplineManager)

namespace game {

using namespace engine;

namespace {

std::shared_ptr<const SplinePath> PathAlong(BezierCurve curve, std::optional<float> pathValue,
                                            const UISplineSettings& settings, Vector2 canvasSize) {
    // The modifiers get two turns: here on the curve, before it is divided into points, and below
    // on the finished path in canvas units.
    for (const auto& modifier : settings.Modifiers) modifier->PreComputePath(curve, pathValue, settings);
    auto toCanvas = [canvasSize](Vector2 point) { return spline_utils::ViewportToCanvasPosition(canvasSize, point); };
    auto path = std::make_shared<SplinePath>(curve.Compute(settings.PathResolution, toCanvas));
    for (const auto& modifier : settings.Modifiers) modifier->PostComputePath(*path, pathValue);
    return path;
}

std::shared_ptr<const SegmentTimings> TimingsOf(const SplinePath& path, const UISplineSettings& settings) {
    auto timings = std::make_shared<SegmentTimings>(spline_utils::GetPathDurationAndSpeed(settings, path));
    // This has to happen before SetPath, which adds the durations up to the object's total.
    for (const auto& modifier : settings.Modifiers) modifier->AfterSegmentsCalculation(*timings);
    return timings;
}

}  // namespace

Task<std::shared_ptr<SplineHandler>> UISplineManager::Use(const UISplineSettings* settings,
                                                          std::shared_ptr<ISplinePreprocessor> preprocessor,
                                                          std::shared_ptr<ISplinePostprocessor> postprocessor) {
    LogInfo("Using spline animation: " + settings->Name);
    Ref<UISplineManager> self = this;
    auto flight = std::make_shared<SplineHandler>();
    flight->Settings = settings;
    flight->Postprocessor = postprocessor;
    try {
        // The task may pause here. The flight isn't in _handlers yet, so OnUpdate can't reach
        // objects that have no path.
        flight->Objects = co_await preprocessor->PreProcess(settings);
        self->LayPaths(*flight, preprocessor->ValueProvider());
    } catch (...) {
        // A flight that failed never enters _handlers, so RemoveHandler wouldn't report its end.
        postprocessor->OnEnded();
        throw;
    }
    _handlers.push_back(flight);
    co_return flight;
}

void UISplineManager::LayPaths(SplineHandler& flight, ISplineValueProvider* values) {
    const UISplineSettings& settings = *flight.Settings;
    bool isDouble = settings.CurveMode == CurveMode::Double;
    if (settings.PrecomputePath && isDouble) LogError("Can't precompute path for Double curve mode");
    bool sharesPath = settings.PrecomputePath && !isDouble;
    Vector2 canvasSize = Frame::Of(Owner()).ActualSize();

    std::shared_ptr<const SplinePath> path;
    std::shared_ptr<const SegmentTimings> timings;
    for (const auto& object : flight.Objects) {
        const CurvePair& curves = object->Curves;
        if (isDouble) {
            // The same value picks the curve between the two and goes to the modifiers.
            float value = values ? values->GetNext() : spline_utils::Chance();
            path = PathAlong(curves.Main.GetMiddleCurve(curves.Secondary.value(), value), value, settings, canvasSize);
        } else if (!sharesPath) {
            path = PathAlong(curves.Main, 0.f, settings, canvasSize);
        } else if (!path) {
            // A shared path is computed once, from the first object's curve. The modifiers get no
            // value for it, whereas a path of an object's own in Single mode comes with 0.
            path = PathAlong(curves.Main, std::nullopt, settings, canvasSize);
        }
        // With ShareCurveSegments alone, objects have different paths but the first one's timings,
        // even if their lengths differ.
        if (!timings || !(sharesPath || settings.ShareCurveSegments)) timings = TimingsOf(*path, settings);
        object->SetPath(path, timings);
    }
}

void UISplineManager::RemoveHandler(std::shared_ptr<SplineHandler> handler) {
    // The handler is passed by value, since a reference into _handlers would change while elements
    // are erased. A second removal finds nothing, so OnEnded isn't repeated.
    if (std::erase(_handlers, handler) > 0) handler->Postprocessor->OnEnded();
}

bool UISplineManager::IsRunning(const std::shared_ptr<SplineHandler>& flight) const {
    return std::ranges::count(_handlers, flight) > 0;
}

void UISplineManager::OnUpdate() {
    float seconds = FrameLoop::Current().Clock().Delta;
    // When an object arrives, flights may be added or removed.
    for (size_t i = 0; i < _handlers.size();) {
        // This copy keeps the flight alive if it is removed during its own update.
        std::shared_ptr<SplineHandler> flight = _handlers[i];
        UpdateSpline(flight, seconds);
        // If flight 0 of two is removed, the other moves into its place, and the index must stay
        // at 0 to reach it.
        if (i < _handlers.size() && _handlers[i] == flight) ++i;
    }
}

void UISplineManager::UpdateSpline(const std::shared_ptr<SplineHandler>& flight, float seconds) {
    for (const auto& object : flight->Objects) {
        // A destroyed object counts as arrived, without Execute or OnRelease, so that Advance
        // doesn't use it.
        if (!object->Object) object->State = SplineObjectState::Reached;
        if (object->State != SplineObjectState::Active) continue;
        object->Advance(*flight->Settings, seconds);
        if (!object->HasArrived()) continue;
        // Execute comes before the release, so it still finds the object in the Active state.
        Guarded(Owner().Name, [&] { flight->Postprocessor->Execute(*object, *flight); });
        object->Release();
        // Execute or OnRelease may have removed the flight. Its end has been reported then, so
        // nothing more is done with it.
        if (!IsRunning(flight)) return;
    }
    if (flight->HasAllObjectsStarted() && !flight->HasAnyActiveObjects()) RemoveHandler(flight);
}

}  // namespace game
