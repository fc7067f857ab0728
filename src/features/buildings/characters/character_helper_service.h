#pragma once

namespace game {

class EntityChainService;
class GameEntity;
class IConfigManager;
struct CharacterCrossConfig;

// Knows which neighbour lives in which house.
class CharacterHelperService {
public:
    CharacterHelperService(IConfigManager& configs, EntityChainService& chains) : _configs(configs), _chains(chains) {}

    // Null when nobody lives there.
    const CharacterCrossConfig* GetConfigByHouse(const GameEntity& house) const;

private:
    IConfigManager& _configs;
    EntityChainService& _chains;
};

}  // namespace game
