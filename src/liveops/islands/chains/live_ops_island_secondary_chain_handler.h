#pragma once

#include <string>
#include <vector>

namespace game {

struct EntityChain;
struct ExpeditionConfig;
struct LiveOpsIslandContext;

// The working chains of an event island.
class LiveOpsIslandSecondaryChainHandler {
public:
    LiveOpsIslandSecondaryChainHandler(const ExpeditionConfig& expedition, LiveOpsIslandContext& game);

    const std::vector<const EntityChain*>& SecondaryChains() const { return _chains; }
    // Those of which the player has found an item.
    std::vector<const EntityChain*> GetActiveSecondaryChains() const;
    // What their items' ids begin with, before the "_" and the level.
    std::vector<std::string> GetActiveSecondaryChainPrefixes() const;

private:
    const LiveOpsIslandContext& _game;
    std::vector<const EntityChain*> _chains;
};

}  // namespace game
