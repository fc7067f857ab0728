#pragma once

#include <set>
#include <string>

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;
class IslandDemand;

using EntityIds = std::set<std::string>;

// Decides which items can be removed, from their chains and from the houses and characters on the board.
class RemovableEntities {
public:
    RemovableEntities(GameState& state, EntityChainService& chains, IConfigManager& configs, IslandDemand& demand)
        : _state(state), _chains(chains), _configs(configs), _demand(demand) {}

    // On a full board of an event island, this includes items that nothing there needs any more.
    EntityIds Ids(bool isBoardFull) const;
    // For the debug menu: everything on the board that the level can do without.
    EntityIds AllLooseIds() const;

private:
    void AddOfHousesAndCharacters(EntityIds& ids) const;
    void AddOfEventIslands(bool isBoardFull, EntityIds& ids) const;
    // Whether the item can't be merged any more, and there are more of it than the island asks for.
    bool IsLeftOver(const std::string& lastOfChain) const;

    const GameState& _state;
    const EntityChainService& _chains;
    const IConfigManager& _configs;
    const IslandDemand& _demand;
};

}  // namespace game
