#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

class WindowBackgroundController;

// Beside a window's own CurrenciesPanelViewModel: while that is seen, flights end there. Its template is ui/counters.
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
    engine::Ref<WindowBackgroundController> _window;  // an offer's overlay lies in none
    bool _isStandingIn = false;
};

}  // namespace game
