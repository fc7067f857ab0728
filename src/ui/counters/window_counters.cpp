#include "ui/counters/window_counters.h"

#include <utility>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/layers/window_background_controller.h"

DEFINE_COMPONENT(game::WindowCounters)

namespace game {

using namespace engine;

void WindowCounters::OnStarted() { _window = Owner().GetAbove<WindowBackgroundController>(); }

void WindowCounters::OnUpdate() {
    // Rewards of a window above this one fly to the HUD.
    if (_window && _window->IsCovered()) return StandDown();
    // When a window above this one closes, this one can take the place again.
    if (_isStandingIn && _hud->IsSubstituteResourcePanel) return;
    _isStandingIn = true;
    _hud->SetProxyResourceTransform(_targets, _panel.Get());
    _panel->SetAudioState(false);
    if (EnergyPanelViewModel* energy = _panel->EnergyPanelViewModel()) energy->Init();
}

void WindowCounters::StandDown() {
    if (std::exchange(_isStandingIn, false) && _hud) _hud->ClearProxyResourceTransform();
}

}  // namespace game
