/*
 * Sets a level's starting currencies in the wallet. A currency that the wallet already has keeps
 * its balance, so running this again or on another level doesn't reset it.
 */
#include "startup/init_services/economy/wallet_initializer.h"

#include "framework/rewards/reward_entry.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"

using namespace engine;

namespace game {

Task<> WalletInitializer::Init() {
    const MapLevelConfig& level = _mapLevels.CurrentConfig();
    for (const RewardEntry& start : CombineResources(level.StartingCurrencyIDs, level.StartingCurrencyValues)) {
        if (!_wallet.HasCurrency(start.ResourceID)) _wallet.SetCurrency(start.ResourceID, start.Amount);
    }
    co_return;
}

}  // namespace game
