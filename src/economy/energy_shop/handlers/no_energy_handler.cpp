/*
 * Sets a flag when the player lacks energy on this shop's map, for the energy window to read and
 * clear when it closes.
 */
#include "economy/energy_shop/handlers/no_energy_handler.h"

#include "economy/energy/i_energy_service.h"
#include "economy/energy_shop/handlers/energy_shop_handler.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"

namespace game {

using namespace engine;

EnergyShopNoEnergyHandler::EnergyShopNoEnergyHandler(EnergyShopContext& context, const EnergyShopConfig& config) {
    // Without this slot, no shortage sets the flag.
    if (std::ranges::count(config.ShopSlots, EnergyShopSlot::NoEnergyListener) == 0) return;
    // The subscription keeps both references, so context and config have to outlive it.
    auto note = [this, &context, &config](const std::string& id) {
        if (context.MapLevels.GetLevelType() == config.MapID && id == context.Energy.EnergyId())
            IsNotEnoughEnergy = true;
    };
    context.Events.Get<NotEnoughResourcesEvent>().Subscribe(note).AddTo(_subscriptions);
}

}  // namespace game
