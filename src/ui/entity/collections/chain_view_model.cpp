/*
 * Fills the strip of icons for an item's merge chain. FillChain looks the chain up, decides
 * whether to show it and hands it, or null, to Show, which hides the strip on null.
 */
#include "ui/entity/collections/chain_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/item_configs.h"

DEFINE_VIEW_MODEL(game::IconViewModel)
DEFINE_COMPONENT(game::CollectionChainViewModel)
DEFINE_COMPONENT(game::ChainViewModel)

namespace game {

void CollectionChainViewModel::Show(const EntityChain* chain, std::string_view entityId) {
    Icons.Clear();
    Owner().SetActive(chain != nullptr);
    if (!chain) return;
    for (const GameEntityConfig* config : chain->EntityConfigs) {
        if (!config) continue;
        IconViewModel& icon = Icons.Add();
        icon.ID = config->Id;
        icon.Icon = config->IconPath;
        icon.IsActive = config->Id == entityId;
        // Tested after the add, so the first icon is marked even when null configs came before it.
        icon.IsFirst = Icons.Count() == 1;
    }
}

void ChainViewModel::FillChain(std::string_view entityId) {
    const EntityChain* chain = _entityChainService->GetChainOfEntity(entityId);
    // A chain that begins with a stub is treated like no chain.
    if (chain && dynamic_cast<const StubConfig*>(chain->EntityConfigs.front())) chain = nullptr;
    IsSingleReward.SetAndNotify(!chain);
    _chain->Show(chain, entityId);
}

}  // namespace game
