/*
 * Builds the handlers of one map's shop and updates their data. An update skips the items that
 * have no slot in the config, and Lottery() returns a snapshot of the lottery's handler, or
 * nothing where it has no slot.
 */
#include "economy/energy_shop/energy_shop_processor.h"

namespace game {

using namespace engine;

EnergyShopProcessor::EnergyShopProcessor(EnergyShopContext& context, const EnergyShopConfig& config)
    : _ad(context, *this, config, EnergyShopSlot::Ad),
      _soft(context, *this, config, EnergyShopSlot::Soft),
      _lottery(context, *this, config, EnergyShopSlot::Lottery),
      _tutorial(context, *this, config, EnergyShopSlot::FreeTutorial),
      _free(context, *this, config, EnergyShopSlot::Free),
      _fractional(context, *this, config, EnergyShopSlot::FractionalSoft),
      _noEnergy(context, config) {
    // The handlers get *this while later members don't exist yet, so their data is updated only
    // here, when all of them are built.
    UpdateHandlersData(true);
}

void EnergyShopProcessor::UpdateHandlersData(bool forced) {
    // The last handler reads the bundle's price, so the others are updated before.
    EnergyShopHandler* handlers[] = {&_ad, &_soft, &_lottery, &_tutorial, &_free, &_fractional};
    for (EnergyShopHandler* handler : handlers) {
        if (handler->IsEnabledOnMap()) handler->UpdateData(forced);
    }
}

std::optional<EnergyLotteryState> EnergyShopProcessor::Lottery() const {
    if (!_lottery.IsEnabledOnMap()) return std::nullopt;
    return EnergyLotteryState{_lottery.IsLocked(), _lottery.LotteryStatus() == LotteryStatus::Active,
                              _lottery.LotteryStartTime(), _lottery.LotteryFinishTime()};
}

}  // namespace game
