#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/ref.h"

namespace game {

class CurrenciesPanelViewModel;

// How the game reaches the counters, be they the HUD's or those of a window that stands in for them.
class CurrenciesPanelAnimator {
public:
    void SetMainPanel(CurrenciesPanelViewModel& mainPanel);
    void RegisterSubstitutePanel(CurrenciesPanelViewModel& substitutePanel);
    void SelectSubstitutePanel(CurrenciesPanelViewModel* panel);
    void ClearSubstitutePanel();

    bool HasSubstitute() const;
    CurrenciesPanelViewModel& MainPanel() const;
    // The substitute, else the HUD's own.
    CurrenciesPanelViewModel& CurrentPanel() const;

    void SetManualState(bool isManual);
    void PulseScale(std::string_view currencyId);
    // On every panel.
    void Animate(std::string_view currencyId, float duration, bool playParticles);
    void Release(std::string_view currencyId);

private:
    std::vector<engine::Ref<CurrenciesPanelViewModel>> _panels;
    engine::Ref<CurrenciesPanelViewModel> _mainPanel;
    engine::Ref<CurrenciesPanelViewModel> _currentSubstitutePanel;
};

}  // namespace game
