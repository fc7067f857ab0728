#include "economy/energy_shop/ui/energy_windows.h"

#include "economy/energy_shop/i_energy_shop_service.h"
#include "economy/energy_shop/ui/bonus_energy_view_model.h"
#include "economy/energy_shop/ui/lottery_energy_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

Task<> EnergyWindows::OpenEnergyWindow() {
    if (IEnergyShopProcessor* processor = _energyShop.GetActualProcessor()) {
        _ui.ShowWindow<BonusEnergyViewModel>([processor](BonusEnergyViewModel& window) {
            window.Init(*processor);
            processor->UpdateHandlersData(true);
        });
    }
    return DoneTask();
}

Task<> EnergyWindows::OpenEnergyLotteryWindow() {
    if (IEnergyShopProcessor* processor = _energyShop.GetActualProcessor())
        _ui.ShowWindow<LotteryEnergyViewModel>(
            [processor](LotteryEnergyViewModel& window) { window.Init(*processor); });
    return DoneTask();
}

}  // namespace game
