/*
 * Sends the preview's own part, not a copy, along curves from the given point to its home, after
 * moving it under the canvas, and activates it without delay.
 */
#include "ui/flights/processors/new_quest_preprocessor.h"

#include "engine/scene/object.h"

namespace game {

using namespace engine;

Task<SplineObjectHandlers> NewQuestPreprocessor::PreProcess(const UISplineSettings* settings) {
    FlightPoint home = _flyingPart->Home();
    auto handler = SplineObjectHandler::Create(*_flyingPart,
                                               spline_utils::CalculateCurves(*settings, _from.Viewport, home.Viewport));
    _flyingPart->Owner().SetParent(&*_canvas, false);
    handler->Activate();
    co_return SplineObjectHandlers(1, handler);
}

}  // namespace game
