#pragma once

#include <span>
#include <string>
#include <vector>

#include "save/config/i_config_requester.h"

namespace game {

class EntityChainService;
class IWallet;

// Items that leave an event island's board as soon as they are created. The wallet counts them under their ids.
class LiveOpsIslandsInventoryService final : public IConfigRequester {
public:
    LiveOpsIslandsInventoryService(IWallet& wallet, EntityChainService& chains) : _wallet(wallet), _chains(chains) {}

    void LoadConfigs() override;

    const std::vector<std::string>& ItemIds() const { return _itemIds; }
    int GetTotalItemCount() const;
    void Clear();
    bool HasEnoughItems(std::span<const std::string> ids, std::span<const int> amounts) const;
    void SpendItems(std::span<const std::string> ids, std::span<const int> amounts);

private:
    IWallet& _wallet;
    const EntityChainService& _chains;
    std::vector<std::string> _itemIds;
};

}  // namespace game
