#include "features/buildings/characters/character_helper_service.h"

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

const CharacterCrossConfig* CharacterHelperService::GetConfigByHouse(const GameEntity& house) const {
    if (house.Type != EntityType::House) {
        LogError("Incorrect entity");
        return nullptr;
    }
    const EntityChain* chain = _chains.GetChainOfEntity(house.Id());
    for (const CharacterCrossConfig* config : _configs.Get<CharacterCrossConfig>()) {
        if (chain && config->HouseChainID == chain->Config->Id) return config;
    }
    return nullptr;
}

}  // namespace game
