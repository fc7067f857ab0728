#pragma once

#include <set>
#include <string>

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;
class IslandDemand;

using EntityIds = std::set<std::string>;

// Which items may be removed follows from their chains, and from the houses and characters on the board.
class RemovableEntities {
public:
    RemovableEntities(GameState& state, EntityChainService& chains, IConfigManager& configs, IslandDemand& demand)
        : _state(state), _chains(chains), _configs(configs), _demand(demand) {}

    // On a full event island also what nothing there takes any more.
    EntityIds Ids(bool isBoardFull) const;
    // For the debug menu: all on the board but what a level can't do without.
    EntityIds AllLooseIds() const;

private:
    void AddOfHousesAndCharacters(EntityIds& ids) const;
    void AddOfEventIslands(bool isBoardFull, EntityIds& ids) const;
    // It can't be merged any more, and there are more of it than the island asks for.
    bool IsLeftOver(const std::string& lastOfChain) const;

    const GameState& _state;
    const EntityChainService& _chains;
    const IConfigManager& _configs;
    const IslandDemand& _demand;
};

}  // namespace game
