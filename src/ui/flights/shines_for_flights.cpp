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
    // When a window follows another, the counter must be visible again.
    _dimming->Begun.Add(*this, [this] {
        if (_isAwaiting) Lift();
    });
    // A window says that it has counters of its own only after its dimming has begun.
    _hud->PropertyChanged.Add(*this, [this](const engine::PropertyNotifier&, std::string_view) {
        if (_hud->IsSubstituteResourcePanel) PutBackIn(0);
    });
    // Without a dimmed screen the counter must take taps again, even if something still flies to it.
    constexpr float kDimmingFades = 0.3f;
    _dimming->Ended.Add(*this, [this] { PutBackIn(kDimmingFades); });
}

void ShinesForFlights::Lift() {
    // A window with counters of its own doesn't need those of the HUD.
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
