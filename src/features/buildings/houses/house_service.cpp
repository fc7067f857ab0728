#include "features/buildings/houses/house_service.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_rank.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "save/entities/entity_parameters.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void HouseService::LoadConfigs() {
    _houseConfigs = _configs.Get<HouseConfig>();
    // Quests and shops draw rewards before the init service has run.
    Initialize();
}

void HouseService::Initialize() {
    _houseChains.clear();
    for (const EntityChain& chain : _chains.Chains()) {
        const std::string& id = chain.Config->Id;
        if (chain.Type == EntityType::House) {
            _houseChains.push_back(&chain);
            _housePrefixes[id] = GetPrefix(chain);
        } else if (chain.Type == EntityType::ResourceSource) {
            _generatorPrefixes[id] = GetPrefix(chain);
        } else if (chain.Type == EntityType::Collection) {
            _collectionPrefixes[id] = GetPrefix(chain);
        }
    }
}

const HouseConfig* HouseService::GetHouseConfig(std::string_view houseId) const {
    auto found = std::ranges::find(_houseConfigs, houseId, &HouseConfig::Id);
    return found == _houseConfigs.end() ? nullptr : *found;
}

bool HouseService::IsFull(const HouseConfig& house) const {
    if (EntityPtr built = FirstWithId(_state, house.Id)) return IsAtTopRank(built->Get<HouseComponent>());
    const PersistentGameStateData* home = _worlds.GetLevelData(Constants::kMainMap);
    if (!home) return false;
    auto saved = std::ranges::find(home->Entities, house.Id, &PersistentGameEntityData::Id);
    return saved != home->Entities.end() && EntityParameters(saved->Parameters).GetInt("Rank") + 1 >= house.MaxRank;
}

const EntityChain* HouseService::GetCurrentHouse() const {
    const EntityChain* current = _houseChains.empty() ? nullptr : _houseChains.front();
    for (const EntityChain* chain : _houseChains) {
        if (!_chains.IsChainStarted(*chain)) break;
        current = chain;
        if (!IsBuilt(*chain)) break;
    }
    return current;
}

const EntityChain* HouseService::GetPreviousHouse() const {
    const EntityChain* previous = _houseChains.empty() ? nullptr : _houseChains.front();
    for (const EntityChain* chain : _houseChains) {
        if (!IsBuilt(*chain)) break;
        previous = chain;
    }
    return previous;
}

std::vector<std::string> HouseService::GetHouseIDs() const {
    std::vector<std::string> ids;
    for (const EntityChain* chain : _houseChains) ids.push_back(chain->Config->Entities.back());
    return ids;
}

std::vector<std::string> HouseService::GetBuiltHouses() const {
    std::vector<std::string> ids = GetHouseIDs();
    std::erase_if(ids, [this](const std::string& id) { return !_chains.IsEntityExplored(id); });
    return ids;
}

int HouseService::GetHouseIndex(std::string_view chainId) const {
    for (int index = 0; index < std::ssize(_houseChains); ++index) {
        if (_houseChains[index]->Config->Id == chainId) return index;
    }
    LogError(Format("House chain with id {0} not found", chainId));
    return 0;
}

std::string HouseService::GetHousePrefixFromChain(std::string_view chainId) const {
    return LookUp(_housePrefixes, chainId, "House");
}

std::string HouseService::GetGeneratorPrefixFromChain(std::string_view chainId) const {
    return LookUp(_generatorPrefixes, chainId, "Resource source");
}

std::string HouseService::GetCollectionPrefixFromChain(std::string_view chainId) const {
    return LookUp(_collectionPrefixes, chainId, "Collection");
}

std::string HouseService::GetPrefix(const EntityChain& chain) {
    const std::string& first = chain.Config->Entities.at(0);
    if (size_t end = first.rfind('_'); end != std::string::npos) return first.substr(0, end);
    LogError(Format("Cant create prefix from {0} for chain {1}", first, chain.Config->Id));
    return {};
}

std::string HouseService::LookUp(const Prefixes& prefixes, std::string_view chainId, std::string_view kind) {
    if (chainId.empty()) return {};
    if (const std::string* prefix = prefixes.Find(chainId)) return *prefix;
    LogError(Format("{0} chain with id {1} not found", kind, chainId));
    return {};
}

bool HouseService::IsBuilt(const EntityChain& chain) const {
    return _chains.IsEntityExplored(chain.Config->Entities.back());
}

}  // namespace game
