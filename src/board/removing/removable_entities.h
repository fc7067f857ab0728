#pragma once

#include <set>
#include <string>

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;

using EntityIds = std::set<std::string>;

// Which items may be removed follows from their chains, and from the houses and characters on the board.
class RemovableEntities {
public:
    RemovableEntities(GameState& state, EntityChainService& chains, IConfigManager& configs)
        : _state(state), _chains(chains), _configs(configs) {}

    EntityIds Ids() const;
    // For the debug menu: all on the board but what a level can't do without.
    EntityIds AllLooseIds() const;

private:
    void AddOfHousesAndCharacters(EntityIds& ids) const;
    void AddOfEventIslands(EntityIds& ids) const;

    const GameState& _state;
    const EntityChainService& _chains;
    const IConfigManager& _configs;
};

}  // namespace game
