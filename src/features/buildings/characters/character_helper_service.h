#pragma once

namespace game {

class EntityChainService;
class GameEntity;
class IConfigManager;
struct CharacterCrossConfig;

// Says which neighbour lives in a house.
class CharacterHelperService {
public:
    CharacterHelperService(IConfigManager& configs, EntityChainService& chains) : _configs(configs), _chains(chains) {}

    // Null when nobody does.
    const CharacterCrossConfig* GetConfigByHouse(const GameEntity& house) const;

private:
    IConfigManager& _configs;
    EntityChainService& _chains;
};

}  // namespace game
