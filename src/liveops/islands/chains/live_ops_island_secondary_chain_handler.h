#pragma once

#include <string>
#include <vector>

namespace game {

struct EntityChain;
struct ExpeditionConfig;
struct LiveOpsIslandContext;

// The chains on an event island whose merges bring the main chain's first items.
class LiveOpsIslandSecondaryChainHandler {
public:
    LiveOpsIslandSecondaryChainHandler(const ExpeditionConfig& expedition, LiveOpsIslandContext& game);

    const std::vector<const EntityChain*>& SecondaryChains() const { return _chains; }
    // The chains of which the player has found an item.
    std::vector<const EntityChain*> GetActiveSecondaryChains() const;
    // What the ids of their items begin with, before the "_" and the level.
    std::vector<std::string> GetActiveSecondaryChainPrefixes() const;

private:
    const LiveOpsIslandContext& _game;
    std::vector<const EntityChain*> _chains;
};

}  // namespace game
