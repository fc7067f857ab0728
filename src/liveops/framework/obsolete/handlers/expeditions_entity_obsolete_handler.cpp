/*
 * Adds all entities of an expedition's main chain to the obsolete ids, its top included. Chains
 * that are already finished are handled at the start, across all expeditions; after that, each
 * explored entity is compared only with the chain of the island that is active at that moment.
 */
#include "liveops/framework/obsolete/handlers/expeditions_entity_obsolete_handler.h"

#include "board/chains/entity_chain_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

void ExpeditionsEntityObsoleteHandler::Initialize() {
    // Looks at every expedition, not just the active one, since pieces of earlier islands may
    // still be around.
    for (const ExpeditionConfig* expedition : _services.Configs.Get<ExpeditionConfig>()) {
        const EntityChain* chain = _services.Chains.GetChain(expedition->MainChainID);
        // An expedition whose main chain can't be found is skipped.
        if (chain && _services.Chains.IsChainFinished(*chain))
            _services.Obsolete.AddObsoleteEntityIDs(chain->Config->Entities);
    }
    _services.Events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& entityId) { OnExplored(entityId); })
        .AddTo(_subscriptions);
}

void ExpeditionsEntityObsoleteHandler::OnExplored(const std::string& entityId) const {
    const BaseLiveOpsProcessor* island = _liveOpses.GetActiveProcessor(LiveOpsType::Islands);
    // Without an active island, exploring an entity changes nothing here.
    if (!island) return;
    // The expedition exists: the calendar leaves out islands without one.
    const std::string& expeditionId = dynamic_cast<const LiveOpsIslandConfig&>(island->Config()).ExpeditionID;
    const EntityChain* chain =
        _services.Chains.GetChain(_services.Configs.Get<ExpeditionConfig>(expeditionId)->MainChainID);
    // Only the top entity counts: exploring a lower one, or an entity of another chain, adds
    // nothing.
    if (chain && chain->IsTop(entityId)) _services.Obsolete.AddObsoleteEntityIDs(chain->Config->Entities);
}

}  // namespace game
