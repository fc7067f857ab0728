#pragma once

#include "engine/tasks/task.h"

namespace game {

class IEnergyShopService;
class UIService;

// The windows in which energy is bought or won.
class EnergyWindows final {
public:
    EnergyWindows(IEnergyShopService& energyShop, UIService& ui) : _energyShop(energyShop), _ui(ui) {}

    engine::Task<> OpenEnergyWindow();
    engine::Task<> OpenEnergyLotteryWindow();

private:
    IEnergyShopService& _energyShop;
    UIService& _ui;
};

}  // namespace game
