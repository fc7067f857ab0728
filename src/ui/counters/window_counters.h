#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

// Beside a window's own CurrenciesPanelViewModel: while that is shown, flights end there. Its template is ui/counters.
class WindowCounters final : public engine::Component, public engine::IUpdated {
public:
    void Construct(GameUIViewModel& hud) { _hud = hud; }
    void OnUpdate() override;

    RECORD_FROM(engine::Component, WindowCounters, _panel, _targets)

private:
    void OnDisabled() override;

    engine::Ref<CurrenciesPanelViewModel> _panel;
    std::vector<GameUIViewModel::TransformData> _targets;

    engine::Ref<GameUIViewModel> _hud;
    bool _isStandingIn = false;
};

}  // namespace game
