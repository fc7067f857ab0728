#pragma once

#include "economy/energy_shop/handlers/gift_handlers.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Updates the parts of the shop that depend on the time, while its window is closed.
class BonusEnergyUpdateSystem final : public ElapsedTimeSystem<ExecutionOrder::Meta> {
public:
    explicit BonusEnergyUpdateSystem(IEnergyShopService& shop) : _shop(shop) {}

    void DoUpdate(float) override {
        IEnergyShopProcessor* processor = _shop.GetActualProcessor();
        if (!processor) return;
        if (processor->Lottery()) processor->UpdateLottery();
        if (auto& bundle = processor->EnergyShopFreeBundleItemHandler(); bundle.IsEnabledOnMap())
            bundle.UpdateData(true);
    }

private:
    IEnergyShopService& _shop;
};

}  // namespace game
