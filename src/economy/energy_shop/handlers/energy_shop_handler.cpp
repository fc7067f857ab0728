/*
 * Holds what the shop's items share: the check for a slot in the map's config, and the grant that
 * adds the energy, sends it flying to the UI and clears the shortage flag.
 */
#include "economy/energy_shop/handlers/energy_shop_handler.h"

#include "economy/commands/currency_commands.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/handlers/no_energy_handler.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "framework/commands/i_commands_processor.h"

namespace game {

using namespace engine;

EnergyShopHandler::EnergyShopHandler(EnergyShopContext& context, IEnergyShopProcessor& processor,
                                     const EnergyShopConfig& config, EnergyShopSlot slot)
    : _context(context),
      _processor(processor),
      _config(config),
      _isEnabledOnMap(std::ranges::count(config.ShopSlots, slot) > 0) {}

void EnergyShopHandler::Grant(int amount, std::string itemId, std::string action, FlightPoint source) {
    CurrencyEventData analytics{true, std::move(itemId), std::move(action), kAnalyticsSource};
    // Neither the command nor the flight is awaited, so the caller doesn't wait for the animation.
    _context.Commands.Execute(AddCurrencyCommand{amount, _context.Energy.EnergyId(), analytics}).Forget();
    _context.Flights->SendEnergyUI(source, amount).Forget();
    _processor.EnergyShopNoEnergyHandler().IsNotEnoughEnergy = false;
}

}  // namespace game
