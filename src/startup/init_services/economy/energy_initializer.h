/*
 * Declares an init step with separate overrides for the regular and the clean pass. Both work on
 * the bonus energy data, the energy service and the shop, which are held by reference and must
 * outlive it.
 */
#pragma once

#include "startup/base_init_service.h"

namespace game {

class BonusEnergyDataProvider;
class EnergyService;
class IEnergyShopService;

// Switches the energy service to the loaded level.
class EnergyInitializer final : public BaseInitService {
public:
    EnergyInitializer(ApplicationEntry& entry, BonusEnergyDataProvider& bonusEnergy, EnergyService& energy,
                      IEnergyShopService& shop)
        : BaseInitService(entry), _bonusEnergy(bonusEnergy), _energy(energy), _shop(shop) {}

    engine::Task<> Init() override;
    engine::Task<> CleanInit() override;
    // Covers the regular pass alone. A clean init keeps the base class's behaviour.
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }

private:
    BonusEnergyDataProvider& _bonusEnergy;
    EnergyService& _energy;
    IEnergyShopService& _shop;
};

}  // namespace game
