#include "ui/hud/hud_counters.h"

#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

void HudCounters::HoldCurrency(std::string_view currencyId) {
    if (auto* counter = _hud.CurrenciesPanel().CurrentPanel().CounterOf(currencyId)) counter->HoldForFlight();
}

void HudCounters::HoldExperience() {
    if (*_hud.MapLevelType == MapLevelType::Main) {
        _hud.PlayerViewModel().SetManualAnimationState(true);
    } else {
        _hud.SpecialMapLevelPanel().SetManualAnimationState(true);
    }
}

void HudCounters::ReleaseCurrency(std::string_view currencyId) { _hud.CurrenciesPanel().Release(currencyId); }

void HudCounters::ReleaseExperience() {
    _hud.PlayerViewModel().UpdateExperienceValue(false);
    _hud.SpecialMapLevelPanel().UpdateData(false);
}

}  // namespace game
