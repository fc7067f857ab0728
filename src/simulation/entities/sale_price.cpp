/*
 * Takes the price from the config: the Count of a collectable that gives soft currency, or 0 if
 * the thing has another config or its own id starts with that currency's id.
 */
#include "simulation/entities/sale_price.h"

#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"

namespace game {

int SalePriceOf(const GameEntity& thing) {
    const auto* config = dynamic_cast<const CollectableConfig*>(thing.Config);
    const bool isSold = config && config->ResourceID == Constants::kSoftCurrencyId &&
                        !thing.Id().starts_with(Constants::kSoftCurrencyId);
    return isSold ? config->Count : 0;
}

}  // namespace game
