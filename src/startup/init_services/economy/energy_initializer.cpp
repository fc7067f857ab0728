#include "startup/init_services/economy/energy_initializer.h"

#include "economy/energy/energy_service.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "save/sections/bonus_energy_data.h"

using namespace engine;

namespace game {

Task<> EnergyInitializer::Init() {
    if (!_bonusEnergy.Data) {
        _bonusEnergy.Data = BonusEnergyData{EnergyLotteryData(), EnergySoftData(),      EnergyAdData(),
                                            FreeEnergyData(),    DailyFreeEnergyData(), MaxEnergyBonusData()};
    }
    _energy.Initialize();
    if (IsInitialized()) co_return;
    _shop.Initialize();
    MarkInitialized();
}

Task<> EnergyInitializer::CleanInit() {
    _energy.Initialize();
    _shop.Initialize();
    co_return;
}

}  // namespace game
