#pragma once

#include <string>
#include <vector>

#include "economy/rewards/shuffled_indices.h"

namespace game {

struct EntityChain;

// What placeholders are resolved with: the entity that pays the reward, and the player's progress. A prefix is the
// beginning of a chain's ids ("house_3" of "house_3_1"); it is empty when there is no such chain.
struct PrefixContext {
    struct Payer {
        std::string HouseChainId;
        std::string HousePrefix;
        std::string GeneratorPrefix;
        std::string CollectionPrefix;
        std::string Product;
        std::string ProductPartPrefix;
    };

    // The products of one kind that the player can make now.
    struct Ingredients {
        std::vector<std::string> Ids;
        std::vector<std::string> PartPrefixes;
        ShuffledIndices SourceIndices;  // shuffled only if a generator of product sources pays the reward
    };

    struct Animals {
        std::vector<const EntityChain*> Chains;
        ShuffledIndices Indices;
    };

    Payer Self;

    std::string HousePrefix;         // for the house that the player is building
    bool IsSubsequentHouse = false;  // whether that is the house of the paying entity, or a later one
    std::vector<std::string> ExistingHousePrefixes;
    std::string CurrentHouseCollectionPrefix;
    std::string PreviousHouseCollectionPrefix;
    std::string CharacterPrefix;

    Ingredients Products, Goods, AllIngredients;
    Animals CommonAnimals, RareAnimals, EpicAnimals;

    std::string MainLiveOpsPrefix;
    std::string HealingItemPrefix;
    std::string HealingItemCollectionPrefix;

    void ShuffleAnimals() {
        for (Animals* rarity : {&CommonAnimals, &RareAnimals, &EpicAnimals})
            rarity->Indices.Fill(rarity->Chains.size());
    }
};

}  // namespace game
