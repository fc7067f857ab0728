#include "ui/hud/hud_counters.h"

#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

void HudCounters::HoldCurrency(std::string_view currencyId) {
    if (auto* counter = _hud.CurrenciesPanel().CurrentPanel().CounterOf(currencyId)) counter->SetManualState(true);
}

void HudCounters::HoldExperience() {
    _hud.PlayerViewModel().SetManualAnimationState(true);
    _hud.SpecialMapLevelPanel().SetManualAnimationState(true);
}

void HudCounters::ReleaseCurrency(std::string_view currencyId, float duration) {
    _hud.CurrenciesPanel().Animate(currencyId, duration, false);
}

void HudCounters::ReleaseExperience(float duration) {
    _hud.PlayerViewModel().UpdateExperienceValue(duration);
    _hud.SpecialMapLevelPanel().UpdateData(true);
}

}  // namespace game
