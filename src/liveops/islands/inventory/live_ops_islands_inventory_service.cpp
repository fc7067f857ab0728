#include "liveops/islands/inventory/live_ops_islands_inventory_service.h"

#include "board/chains/entity_chain_service.h"
#include "save/config/entity_type.h"
#include "save/config/world/chain_configs.h"
#include "save/wallet/i_wallet.h"

namespace game {

void LiveOpsIslandsInventoryService::LoadConfigs() {
    _itemIds.clear();
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type == EntityType::AutoCollectable) _itemIds.push_back(chain.Config->Entities.back());
    }
}

int LiveOpsIslandsInventoryService::GetTotalItemCount() const {
    int count = 0;
    for (const std::string& id : _itemIds) count += _wallet.GetCurrencyAmount(id);
    return count;
}

void LiveOpsIslandsInventoryService::Clear() {
    for (const std::string& id : _itemIds) _wallet.SetCurrency(id, 0);
}

bool LiveOpsIslandsInventoryService::HasEnoughItems(std::span<const std::string> ids,
                                                    std::span<const int> amounts) const {
    for (size_t i = 0; i < ids.size(); ++i) {
        if (!_wallet.HasEnough(ids[i], amounts[i])) return false;
    }
    return true;
}

void LiveOpsIslandsInventoryService::SpendItems(std::span<const std::string> ids, std::span<const int> amounts) {
    for (size_t i = 0; i < ids.size(); ++i) _wallet.RemoveCurrency(ids[i], amounts[i]);
}

}  // namespace game
