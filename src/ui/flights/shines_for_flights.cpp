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
    target.Held.Add(*this, [this] { Lift(); });
    target.Arrived.Add(*this, [this] {
        if (!_canvas->OverrideSorting) return;
        _end.Kill();
        _end = engine::After(_secondsAfterwards, [this] { PutBack(); }).BoundTo(*this);
    });
}

void ShinesForFlights::Lift() {
    _end.Kill();
    // A shop has counters of its own.
    if (!_dimming->IsShown() || _hud->IsSubstituteResourcePanel) return;
    _canvas->OverrideSorting = true;
    _group->BlocksRaycasts = false;
    // A window that closes sends its prizes off while it is still there.
    constexpr float kClosing = 0.3f;
    _end = engine::After(kClosing, [this] {
               if (!_dimming->IsShown()) PutBack();
           }).BoundTo(*this);
}

void ShinesForFlights::PutBack() {
    _canvas->OverrideSorting = false;
    _group->BlocksRaycasts = true;
}

}  // namespace game
