#include "liveops/islands/chains/live_ops_island_secondary_chain_handler.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "liveops/islands/live_ops_island_context.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

namespace {

// The id without its level, which follows the last "_".
std::string PrefixOf(const EntityChain& chain) {
    const std::string& first = chain.Config->Entities.front();
    return first.substr(0, first.rfind('_'));
}

}  // namespace

LiveOpsIslandSecondaryChainHandler::LiveOpsIslandSecondaryChainHandler(const game::ExpeditionConfig& expedition,
                                                                       LiveOpsIslandContext& game)
    : _game(game) {
    for (const std::string& id : expedition.SecondaryChainsIDs) {
        if (const EntityChain* chain = game.Chains.GetChain(id)) {
            _chains.push_back(chain);
        } else {
            LogError("[LiveOps Islands] Not found secondary chain with ID " + id);
        }
    }
}

std::vector<const EntityChain*> LiveOpsIslandSecondaryChainHandler::GetActiveSecondaryChains() const {
    std::vector<const EntityChain*> started;
    std::ranges::copy_if(_chains, std::back_inserter(started),
                         [this](const EntityChain* chain) { return _game.Chains.IsChainStarted(*chain); });
    return started;
}

std::vector<std::string> LiveOpsIslandSecondaryChainHandler::GetActiveSecondaryChainPrefixes() const {
    std::vector<std::string> prefixes;
    for (const EntityChain* chain : GetActiveSecondaryChains()) prefixes.push_back(PrefixOf(*chain));
    return prefixes;
}

}  // namespace game
