#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

class WindowBackgroundController;

// Stands beside a window's own CurrenciesPanelViewModel. While that can be seen, flights end there and not in the HUD.
// Its template is ui/counters.
class WindowCounters final : public engine::Component, public engine::IUpdated {
public:
    void Construct(GameUIViewModel& hud) { _hud = hud; }
    void OnUpdate() override;

    RECORD_FROM(engine::Component, WindowCounters, _panel, _targets)

private:
    void OnStarted() override;
    void OnDisabled() override { StandDown(); }
    void StandDown();

    engine::Ref<CurrenciesPanelViewModel> _panel;
    std::vector<GameUIViewModel::TransformData> _targets;

    engine::Ref<GameUIViewModel> _hud;
    engine::Ref<WindowBackgroundController> _window;  // null for an offer's overlay, which belongs to no window
    bool _isStandingIn = false;
};

}  // namespace game
