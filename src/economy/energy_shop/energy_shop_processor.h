/*
 * Owns the seven handlers of a shop as members and hands them out by reference, so these
 * references are valid only as long as the processor. The handlers also reach each other through
 * it: a grant of energy clears a flag in the no-energy handler.
 */
#pragma once

#include "economy/energy_shop/handlers/gift_handlers.h"
#include "economy/energy_shop/handlers/lottery_handler.h"
#include "economy/energy_shop/handlers/no_energy_handler.h"
#include "economy/energy_shop/handlers/soft_handlers.h"
#include "economy/energy_shop/i_energy_shop_service.h"

namespace game {

// The energy shop of one kind of map level.
class EnergyShopProcessor final : public IEnergyShopProcessor {
public:
    EnergyShopProcessor(EnergyShopContext& context, const EnergyShopConfig& config);

    // The accessors have the same names as the types they return, so the types need the game::
    // prefix inside this class.
    game::EnergyShopAdItemHandler& EnergyShopAdItemHandler() override { return _ad; }
    game::EnergyShopSoftItemHandler& EnergyShopSoftItemHandler() override { return _soft; }
    game::EnergyShopLotteryItemHandler& EnergyShopLotteryItemHandler() override { return _lottery; }
    game::EnergyShopTutorialItemHandler& EnergyShopTutorialItemHandler() override { return _tutorial; }
    game::EnergyShopFreeBundleItemHandler& EnergyShopFreeBundleItemHandler() override { return _free; }
    game::EnergyShopFractionalSoftItemHandler& EnergyShopFractionalSoftItemHandler() override { return _fractional; }
    game::EnergyShopNoEnergyHandler& EnergyShopNoEnergyHandler() override { return _noEnergy; }
    void UpdateHandlersData(bool forced) override;

    std::optional<EnergyLotteryState> Lottery() const override;
    // Doesn't check the slot itself; the update system calls it only if Lottery() has a value.
    void UpdateLottery() override { _lottery.UpdateData(true); }
    bool IsFreeBundleAvailable() const override { return _free.IsAvailable(); }

private:
    // The handlers keep references to the context and the config, so both must outlive the
    // processor.
    game::EnergyShopAdItemHandler _ad;
    game::EnergyShopSoftItemHandler _soft;
    game::EnergyShopLotteryItemHandler _lottery;
    game::EnergyShopTutorialItemHandler _tutorial;
    game::EnergyShopFreeBundleItemHandler _free;
    game::EnergyShopFractionalSoftItemHandler _fractional;
    game::EnergyShopNoEnergyHandler _noEnergy;
};

}  // namespace game
