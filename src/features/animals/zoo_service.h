/*
 * Declares the service that hands out animal chains by rarity. The three getters share one filter,
 * and each call reads the zoo's level anew, so a level gained since the last call counts at once.
 */
#pragma once

#include <vector>

#include "features/animals/i_zoo_service.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_requester.h"

namespace game {

class EntityChainService;
class MapLevelDataProvider;
struct EntityChain;

// Sorts the animal chains by rarity, and says which of them the zoo's level may hand out.
class ZooService final : public IZooService, public IConfigRequester {
public:
    ZooService(const EntityChainService& chains, const MapLevelDataProvider& levels)
        : _chains(chains), _levels(levels) {}

    void LoadConfigs() override;

    std::vector<const EntityChain*> GetCommonChains() const override { return ChainsOf(AnimalRarity::Common); }
    std::vector<const EntityChain*> GetRareChains() const override { return ChainsOf(AnimalRarity::Rare); }
    std::vector<const EntityChain*> GetEpicChains() const override { return ChainsOf(AnimalRarity::Epic); }

private:
    // A copy of the few values the filter needs, so it doesn't search the configs on each call.
    struct AnimalChainData {
        // Not owned: the chain service must keep the chain alive for as long as this entry is
        // used.
        const EntityChain* Chain;
        AnimalRarity Rarity;
        int MinLevel;
        int MaxLevel;
    };

    std::vector<const EntityChain*> ChainsOf(AnimalRarity rarity) const;

    const EntityChainService& _chains;
    const MapLevelDataProvider& _levels;
    std::vector<AnimalChainData> _animalChains;
};

}  // namespace game
