/*
 * Answers two lookups about animals, one over the entities on the board and one over the chains,
 * without changing anything.
 */
#include "features/animals/zoo_queries.h"

#include <span>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "save/config/entity_type.h"
#include "save/config/world/chain_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

EntityPtr FirstAviaryOf(const GameState& state, std::string_view animalId) {
    for (const EntityPtr& entity : state.Entities) {
        // The type test must come first, as the aviary component is read right after it.
        if (entity->Type == EntityType::Aviary && entity->Get<AviaryComponent>().AnimalID == animalId) return entity;
    }
    return nullptr;
}

// Returns a reference, which without a chain is the argument itself, so don't pass a temporary and
// keep the result.
const std::string& FinalAnimalOf(const EntityChainService& chains, const std::string& animalId) {
    const EntityChain* chain = chains.GetChainOfEntity(animalId);
    return chain ? static_cast<const EntityChainConfig*>(chain->Config)->Entities.back() : animalId;
}

}  // namespace game
