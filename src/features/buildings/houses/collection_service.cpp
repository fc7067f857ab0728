#include "features/buildings/houses/collection_service.h"

#include "board/chains/entity_chain.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

std::string CollectionService::GetCurrentHouseCollection() const {
    return CollectionOf(_houses.GetCurrentHouse(), "current");
}

std::string CollectionService::GetPreviousHouseCollection() const {
    return CollectionOf(_houses.GetPreviousHouse(), "previous");
}

std::string CollectionService::CollectionOf(const EntityChain* chain, std::string_view which) const {
    if (!chain) return {};
    if (const HouseConfig* house = _houses.GetHouseConfig(chain->Config->Entities.back())) {
        return _houses.GetCollectionPrefixFromChain(house->CollectionChainID);
    }
    LogError(Format("Not found house config for {0} house. Chain {1}", which, chain->Config->Id));
    return {};
}

}  // namespace game
