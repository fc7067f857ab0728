#include "economy/energy_shop/ui/energy_windows.h"

#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

using namespace engine;

Task<> EnergyWindows::OpenEnergyWindow() {
    if (!_energyShop.GetActualProcessor()) return DoneTask();
    // Until the shop has its window, the player at least learns what is lacking.
    SkipMissingWindow("BonusEnergyViewModel");
    _hud.InfoBubblesManager().ShowNotEnoughResourcesBubble(_energy.EnergyId(), false);
    return DoneTask();
}

Task<> EnergyWindows::OpenEnergyLotteryWindow() {
    SkipMissingWindow("LotteryEnergyViewModel");
    return DoneTask();
}

}  // namespace game
