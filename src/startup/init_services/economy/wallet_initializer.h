#pragma once

#include "startup/base_init_service.h"

namespace game {

class IWallet;
class MapLevelService;

// Gives the player the starting amount of each currency of the map level that the wallet has never held.
class WalletInitializer final : public BaseInitService {
public:
    WalletInitializer(ApplicationEntry& entry, MapLevelService& mapLevels, IWallet& wallet)
        : BaseInitService(entry), _mapLevels(mapLevels), _wallet(wallet) {}

    engine::Task<> Init() override;

private:
    MapLevelService& _mapLevels;
    IWallet& _wallet;
};

}  // namespace game
