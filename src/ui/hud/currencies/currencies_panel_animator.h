#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/ref.h"

namespace game {

class CurrenciesPanelViewModel;

// Gives the game access to the counters: those of the HUD, or of a window that replaces them.
class CurrenciesPanelAnimator {
public:
    void SetMainPanel(CurrenciesPanelViewModel& mainPanel);
    void RegisterSubstitutePanel(CurrenciesPanelViewModel& substitutePanel);
    void SelectSubstitutePanel(CurrenciesPanelViewModel* panel);
    void ClearSubstitutePanel();

    bool HasSubstitute() const;
    CurrenciesPanelViewModel& MainPanel() const;
    // The panel of the window that replaces the HUD's counters, or else the HUD's own.
    CurrenciesPanelViewModel& CurrentPanel() const;

    void SetManualState(bool isManual);
    void PulseScale(std::string_view currencyId);
    // Animates the counter on every panel.
    void Animate(std::string_view currencyId, float duration, bool playParticles);
    void Release(std::string_view currencyId);

private:
    std::vector<engine::Ref<CurrenciesPanelViewModel>> _panels;
    engine::Ref<CurrenciesPanelViewModel> _mainPanel;
    engine::Ref<CurrenciesPanelViewModel> _currentSubstitutePanel;
};

}  // namespace game
