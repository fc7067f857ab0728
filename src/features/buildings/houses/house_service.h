#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "features/buildings/i_house_service.h"
#include "save/config/i_config_requester.h"

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;
class IGameStateLoader;
struct EntityChain;
struct HouseConfig;

// All houses. Their chains are in the order in which the player builds them.
class HouseService final : public IHouseService, public IConfigRequester {
public:
    HouseService(IConfigManager& configs, EntityChainService& chains, const GameState& state, IGameStateLoader& worlds)
        : _configs(configs), _chains(chains), _state(state), _worlds(worlds) {}

    void LoadConfigs() override;
    void Initialize();

    const std::vector<const HouseConfig*>& HouseConfigs() const { return _houseConfigs; }
    const HouseConfig* GetHouseConfig(std::string_view houseId) const override;
    bool IsFull(const HouseConfig& house) const override;

    // The first house that is being built, or else the last one that was begun, or else the first one.
    const EntityChain* GetCurrentHouse() const override;
    // The last finished house before the current one, or else the first one.
    const EntityChain* GetPreviousHouse() const;
    std::vector<std::string> GetHouseIDs() const;
    std::vector<std::string> GetBuiltHouses() const override;
    int GetHouseIndex(std::string_view chainId) const override;

    std::string GetHousePrefixFromChain(std::string_view chainId) const override;
    std::string GetGeneratorPrefixFromChain(std::string_view chainId) const override;
    std::string GetCollectionPrefixFromChain(std::string_view chainId) const override;
    // The id of the chain's first item without its last part.
    static std::string GetPrefix(const EntityChain& chain);

private:
    using Prefixes = engine::OrderedMap<std::string, std::string>;  // by chain id

    static std::string LookUp(const Prefixes& prefixes, std::string_view chainId, std::string_view kind);
    bool IsBuilt(const EntityChain& chain) const;

    IConfigManager& _configs;
    EntityChainService& _chains;
    const GameState& _state;
    const IGameStateLoader& _worlds;
    std::vector<const HouseConfig*> _houseConfigs;
    std::vector<const EntityChain*> _houseChains;
    Prefixes _housePrefixes;
    Prefixes _generatorPrefixes;
    Prefixes _collectionPrefixes;
};

}  // namespace game
