#include "ui/flights/shines_for_flights.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "ui/flights/flight_target.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/layers/ui_background_service.h"

DEFINE_COMPONENT(game::ShinesForFlights)

namespace game {

void ShinesForFlights::OnStarted() {
    auto& target = *Owner().Get<FlightTarget>();
    target.Held.Add(*this, [this] {
        _isAwaiting = true;
        Lift();
    });
    target.Arrived.Add(*this, [this] {
        _isAwaiting = false;
        if (_dimming->IsShown()) PutBackIn(_secondsAfterwards);
    });
    // The next window of a row.
    _dimming->Begun.Add(*this, [this] {
        if (_isAwaiting) Lift();
    });
    // Whatever is still in the air: without a window the counter is a button again.
    constexpr float kDimmingFades = 0.3f;
    _dimming->Ended.Add(*this, [this] { PutBackIn(kDimmingFades); });
}

void ShinesForFlights::Lift() {
    // A shop has counters of its own.
    if (!_dimming->IsShown() || _hud->IsSubstituteResourcePanel) return;
    _end.Kill();
    _canvas->OverrideSorting = true;
    _group->BlocksRaycasts = false;
}

void ShinesForFlights::PutBackIn(float seconds) {
    if (!_canvas->OverrideSorting) return;
    _end.Kill();
    _end = engine::After(seconds, [this] {
               _canvas->OverrideSorting = false;
               _group->BlocksRaycasts = true;
           }).BoundTo(*this);
}

}  // namespace game
