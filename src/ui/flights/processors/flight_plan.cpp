/*
 * Turns a FlightPlan into flying objects: for each flyer it computes a pair of curves, copies the
 * template under the canvas and creates a handler. Icons are dressed and wait for their delay,
 * while other objects are activated at once. The handlers also stay in _made, so that
 * DestroyObjects can undo a failed start.
 */
#include "ui/flights/processors/flight_plan.h"

#include "engine/ui/canvas.h"
#include "ui/flights/objects/collectable_spline_object.h"

namespace game {

using namespace engine;

namespace {

void DressIcon(CollectableSplineObject& icon, const FlightPlan& plan, size_t index) {
    if (SpriteRef sprite = plan.Flyers[index].Icon) icon.SetSprite(sprite);
    icon.InitTrail(plan.Trail);
    icon.SetScale(plan.Scale);
    // With FirstDelay 0.5 and SpawnDelay 0.1, the icon at index 3 waits 0.8 seconds.
    icon.SetDelay(plan.FirstDelay + plan.SpawnDelay * static_cast<float>(index));
    if (!plan.SortingOrder) return;
    icon.MainCanvas().OverrideSorting = true;
    icon.MainCanvas().SortingOrder = *plan.SortingOrder;
}

}  // namespace

std::vector<FlightPlan::Flyer> Swarm(int count, FlightPoint from, SpriteRef icon) {
    return std::vector<FlightPlan::Flyer>(std::max(count, 0), {from, icon});
}

float SequentialValueProvider::GetNext() {
    // Five objects get 0, 0.25, 0.5, 0.75 and 1. A count of one would divide by zero, so it gets
    // the middle.
    return _maxCount < 2 ? 0.5f : static_cast<float>(_currentCount++) / static_cast<float>(_maxCount - 1);
}

PlanPreprocessor::PlanPreprocessor(Object& canvas, FlightPlan plan)
    : _canvas(canvas), _plan(std::move(plan)), _fan(static_cast<int>(_plan.Flyers.size())) {}

Task<SplineObjectHandlers> PlanPreprocessor::PreProcess(const UISplineSettings* settings) {
    for (size_t i = 0; i < _plan.Flyers.size(); ++i) {
        CurvePair curves = spline_utils::CalculateCurves(*settings, _plan.Flyers[i].From.Viewport, _plan.To.Viewport);
        auto& object = _plan.Template->CopyAs<SplineObject>({.Parent = &*_canvas});
        _made.push_back(SplineObjectHandler::Create(object, std::move(curves)));
        if (auto* icon = dynamic_cast<CollectableSplineObject*>(&object)) {
            DressIcon(*icon, _plan, i);
        } else {
            _made.back()->Activate();
        }
    }
    co_return _made;
}

void PlanPreprocessor::DestroyObjects() {
    // The exchange empties the list first, so a second call finds nothing to destroy.
    for (const auto& handler : std::exchange(_made, {})) {
        if (handler->Object) handler->Object->Owner().Destroy();
    }
}

}  // namespace game
