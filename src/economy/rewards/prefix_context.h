#pragma once

#include <string>
#include <vector>

#include "economy/rewards/shuffled_indices.h"

namespace game {

struct EntityChain;

// What placeholders are resolved against: the entity that pays, and the player's progress. A prefix is what the ids of
// a chain begin with ("house_3" of "house_3_1"); an empty one is absent.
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
        ShuffledIndices SourceIndices;  // shuffled only when a generator of product sources pays
    };

    struct Animals {
        std::vector<const EntityChain*> Chains;
        ShuffledIndices Indices;
    };

    Payer Self;

    std::string HousePrefix;         // of the one being built
    bool IsSubsequentHouse = false;  // that is the payer's own house, or a later one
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
