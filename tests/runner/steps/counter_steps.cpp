#include "economy/energy/i_energy_service.h"
#include "economy/experience/player_experience_service.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "runner/scenario.h"
#include "save/wallet/i_wallet.h"
#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/experience/level_standing.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

using namespace engine;
using namespace game;

STEP("expect counters") {
    auto compare = [](std::string_view name, int shown, int truth) {
        Require(shown == truth, Format("the counter of {0} shows {1} instead of {2}", name, shown, truth));
    };
    auto& hud = scenario.Run.Get<GameUIViewModel>();
    const auto& wallet = scenario.Run.Get<IWallet>();
    const CurrenciesPanelViewModel& panel = hud.CurrenciesPanel().CurrentPanel();
    for (const CurrencyViewModel* counter : panel.Owner().AllBelow<CurrencyViewModel>()) {
        Require(!counter->IsManual, "the counter of " + counter->ID + " is still held");
        compare(counter->ID, counter->Value(), wallet.GetCurrencyAmount(counter->ID));
    }
    // The counters of a shop may not include the energy.
    if (const auto& energy = scenario.Run.Get<IEnergyService>();
        panel.EnergyPanelViewModel() && !energy.IsWithoutEnergy())
        compare("energy", panel.EnergyPanelViewModel()->EnergyValue, wallet.GetCurrencyAmount(energy.EnergyId()));

    LevelStanding standing = LevelStanding::Of(scenario.Run.Get<PlayerExperienceService>(), true);
    compare("the level", hud.PlayerViewModel().Level, standing.Level);
    compare("experience", hud.PlayerViewModel().Experience, standing.Experience);
    Require(!hud.PlayerViewModel().IsManual() && !hud.SpecialMapLevelPanel().IsManual(), "experience is still held");
}
