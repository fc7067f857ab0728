#pragma once

#include "engine/tasks/task.h"

namespace game {

class GameUIViewModel;
class IEnergyService;
class IEnergyShopService;

// The windows in which energy is bought or won.
class EnergyWindows final {
public:
    EnergyWindows(IEnergyService& energy, IEnergyShopService& energyShop, GameUIViewModel& hud)
        : _energy(energy), _energyShop(energyShop), _hud(hud) {}

    engine::Task<> OpenEnergyWindow();
    engine::Task<> OpenEnergyLotteryWindow();

private:
    IEnergyService& _energy;
    IEnergyShopService& _energyShop;
    GameUIViewModel& _hud;
};

}  // namespace game
