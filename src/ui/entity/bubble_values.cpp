/*
 * Computes what the player owns of a resource and the colour in which an energy price is shown,
 * for use by several bubbles.
 */
#include "ui/entity/bubble_values.h"

#include "board/entities/entity_lists.h"
#include "economy/energy/i_energy_service.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/visual_system_settings.h"

using namespace engine;

namespace game {

int OwnedAmount(const IWallet& wallet, const GameState& state, std::string_view id) {
    // An id that the wallet doesn't know counts as 0 there, so things found only on the board work
    // too. With 3 in the wallet and 2 on the board the result is 5.
    return (wallet.HasCurrency(id) ? wallet.GetCurrencyAmount(id) : 0) + CountOnBoard(state, id);
}

Color EnergyPriceColor(const IEnergyService& energy, const VisualSystemSettings& settings, int price) {
    return energy.Has(price) ? settings.EnergyEntityBubble.EnoughColor : settings.EnergyEntityBubble.NotEnoughColor;
}

}  // namespace game
