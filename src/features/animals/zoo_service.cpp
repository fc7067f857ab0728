/*
 * Builds a list of animal chains from the configs and picks from it by rarity and zoo level.
 * LoadConfigs must run before ChainsOf can find anything.
 */
#include "features/animals/zoo_service.h"

#include <algorithm>
#include <functional>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/strings/format.h"
#include "save/config/entity_type.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"

namespace game {

using namespace engine;

void ZooService::LoadConfigs() {
    // Loading again replaces the list, so no chain is entered twice.
    _animalChains.clear();
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type != EntityType::Animal) continue;
        // Finds the first config that isn't null. Its rarity and level range then stand for the
        // whole chain.
        const auto known = std::ranges::find_if(chain.EntityConfigs, std::identity());
        if (known == chain.EntityConfigs.end()) continue;
        const auto& first = dynamic_cast<const AnimalConfig&>(**known);
        if (first.Rarity < AnimalRarity::Common || first.Rarity > AnimalRarity::Epic)
            throw std::out_of_range(
                Format("The animal {0} has the rarity {1}, which doesn't exist.", first.Id, first.Rarity));
        _animalChains.push_back({&chain, first.Rarity, first.MinLevel, first.MaxLevel});
    }
}

std::vector<const EntityChain*> ZooService::ChainsOf(AnimalRarity rarity) const {
    const auto* zoo = _levels.DataByLevelId().Find(Constants::kZooMap);
    const int level = zoo && *zoo ? (*zoo)->Level : 1;
    std::vector<const EntityChain*> inRange;
    for (const AnimalChainData& data : _animalChains) {
        // Both ends count: a range of 3 to 5 includes level 5 but not level 6.
        if (data.Rarity == rarity && data.MinLevel <= level && level <= data.MaxLevel) inRange.push_back(data.Chain);
    }
    return inRange;
}

}  // namespace game
