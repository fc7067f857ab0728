/*
 * Routes calls to the currency panels. PulseScale and SetManualState go to the current panel
 * alone, which is the selected substitute or else the main one, while Animate and Release go to
 * all registered panels. SetMainPanel must be called before anything falls back on the main panel.
 */
#include "ui/hud/currencies/currencies_panel_animator.h"

#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_view_model.h"

namespace game {

void CurrenciesPanelAnimator::SetMainPanel(CurrenciesPanelViewModel& mainPanel) { _mainPanel = &mainPanel; }

void CurrenciesPanelAnimator::RegisterSubstitutePanel(CurrenciesPanelViewModel& substitutePanel) {
    // Entries are not taken out again, so Animate and Release test each Ref before they use it.
    _panels.emplace_back(&substitutePanel);
}

void CurrenciesPanelAnimator::SelectSubstitutePanel(CurrenciesPanelViewModel* panel) {
    // Null is allowed and means no substitute, but only ClearSubstitutePanel also restores the
    // energy state of the main panel.
    _currentSubstitutePanel = panel;
}

void CurrenciesPanelAnimator::ClearSubstitutePanel() {
    _currentSubstitutePanel = nullptr;
    if (auto* energy = _mainPanel->EnergyPanelViewModel()) energy->RestoreInfinityEnergyState();
}

bool CurrenciesPanelAnimator::HasSubstitute() const { return static_cast<bool>(_currentSubstitutePanel); }

CurrenciesPanelViewModel& CurrenciesPanelAnimator::MainPanel() const { return *_mainPanel; }

CurrenciesPanelViewModel& CurrenciesPanelAnimator::CurrentPanel() const {
    return HasSubstitute() ? *_currentSubstitutePanel : *_mainPanel;
}

void CurrenciesPanelAnimator::SetManualState(bool isManual) { CurrentPanel().SetManualState(isManual); }

void CurrenciesPanelAnimator::PulseScale(std::string_view currencyId) { CurrentPanel().PulseScale(currencyId); }

void CurrenciesPanelAnimator::Animate(std::string_view currencyId, float duration, bool playParticles) {
    for (const auto& panel : _panels) {
        if (panel) panel->Animate(currencyId, duration, playParticles);
    }
}

void CurrenciesPanelAnimator::Release(std::string_view currencyId) {
    for (const auto& panel : _panels) {
        if (CurrencyViewModel* counter = panel ? panel->CounterOf(currencyId) : nullptr) counter->Release();
    }
}

}  // namespace game
