/*
 * Collects the ids of items that may be removed. Ids applies rules for whole chains first, then
 * adds the parts of houses and characters on the board, then items of event islands. The results
 * go into one set, so an item found by several rules counts once. AddFirst takes the beginning of
 * a chain and leaves out its later items, while AddThose picks items by their configs. AllLooseIds
 * uses no chains and goes only by the types of the entities on the board.
 */
#include "board/removing/removable_entities.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "liveops/islands/areas/island_demand.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {
namespace {

// Applies to houses that still need parts, and to the secondary chains of event islands.
constexpr int kSmallParts = 2;

int LengthOf(const EntityChain& chain) { return static_cast<int>(chain.Config->Entities.size()); }

// The count is clamped because callers subtract from the length: for a chain of one item, length
// minus 2 is -1, and nothing is added.
void AddFirst(int count, const EntityChain& chain, EntityIds& ids) {
    auto first = chain.Config->Entities.begin();
    ids.insert(first, first + std::clamp(count, 0, LengthOf(chain)));
}

void AddThose(bool (*isRemovable)(const GameEntityConfig*), const EntityChain& chain, EntityIds& ids) {
    for (const GameEntityConfig* item : chain.EntityConfigs) {
        if (isRemovable(item)) ids.insert(item->Id);
    }
}

bool IsStub(const GameEntityConfig* item) { return dynamic_cast<const StubConfig*>(item); }

// An item that is neither a stub nor a collectable counts as worth something.
bool IsWorthNothing(const GameEntityConfig* item) {
    const auto* collectable = dynamic_cast<const CollectableConfig*>(item);
    return IsStub(item) || (collectable && collectable->Count == 0);
}

bool IsIslandEnergy(const EntityChain& chain) {
    if (chain.Type != EntityType::Collectable || chain.Config->MapID != Constants::kLiveOpsIslandMap) return false;
    // The last item speaks for the whole chain: only its resource is compared.
    const auto* last =
        LengthOf(chain) > 0 ? dynamic_cast<const CollectableConfig*>(chain.EntityConfigs.back()) : nullptr;
    return last && last->ResourceID == Constants::kLiveOpsIslandEnergyId;
}

}  // namespace

EntityIds RemovableEntities::Ids(bool isBoardFull) const {
    EntityIds ids;
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type == EntityType::ResourceSource) AddThose(IsStub, chain, ids);
        // The last two items stay. A chain of 6 gives its first 4, and a chain of 2 gives none.
        if (chain.Type == EntityType::ProductResourceSource) AddFirst(LengthOf(chain) - 2, chain, ids);
        if (IsIslandEnergy(chain)) AddThose(IsWorthNothing, chain, ids);
    }
    AddOfHousesAndCharacters(ids);
    AddOfEventIslands(isBoardFull, ids);
    return ids;
}

void RemovableEntities::AddOfHousesAndCharacters(EntityIds& ids) const {
    for (const EntityPtr& entity : _state.Entities) {
        if (entity->Type != EntityType::House && entity->Type != EntityType::Character) continue;
        // Finds the chain of the same type that ends in this very entity. An entity that isn't the
        // end of such a chain adds nothing.
        auto endsInIt = [&](const EntityChain& chain) {
            return chain.Type == entity->Type && LengthOf(chain) > 0 && chain.Config->Entities.back() == entity->Id();
        };
        auto chain = std::ranges::find_if(_chains.Chains(), endsInIt);
        if (chain == _chains.Chains().end()) continue;

        const auto* house = entity->Find<HouseComponent>();
        // A house is done with parts when it is built and one rank below MaxRank, such as rank 4
        // of 5. Characters have no HouseComponent, so they need none.
        bool needsParts = house && !(house->IsBuilt && house->Rank + 1 == house->MaxRank);
        // Length minus 1 keeps the house or character itself out. In a chain of 5, a house that
        // needs parts gives the first 2, and a finished one the first 4. In a chain of 2, both
        // give 1.
        AddFirst(std::min(needsParts ? kSmallParts : LengthOf(*chain), LengthOf(*chain) - 1), *chain, ids);
    }
}

void RemovableEntities::AddOfEventIslands(bool isBoardFull, EntityIds& ids) const {
    for (const ExpeditionConfig* island : _configs.Get<ExpeditionConfig>()) {
        for (const std::string& id : island->SecondaryChainsIDs) {
            const EntityChain* chain = _chains.GetChain(id);
            if (!chain) continue;
            AddFirst(kSmallParts, *chain, ids);
            const std::string& last = chain->Config->Entities.back();
            // The last item is added only under pressure: the board must be full, and the demand
            // must be covered without it.
            if (isBoardFull && IsLeftOver(last)) ids.insert(last);
        }
        if (const EntityChain* chain = _chains.GetChain(island->ContainerChainID))
            AddFirst(LengthOf(*chain) - 1, *chain, ids);
    }
}

bool RemovableEntities::IsLeftOver(const std::string& lastOfChain) const {
    // The comparison is strict. With a demand of 2, a third item makes the kind removable, but two
    // items don't.
    return CountOnBoard(_state, lastOfChain) > _demand.Of(lastOfChain);
}

EntityIds RemovableEntities::AllLooseIds() const {
    using enum EntityType;
    // Works by exclusion: an entity type that isn't listed here can be removed.
    constexpr EntityType kLasting[] = {SourceGenerator, Character,
                                       House,           Aviary,
                                       Harbor,          StaticSourceGenerator,
                                       StaticObject,    StaticRandomSourceGenerator,
                                       IslandFlag};
    EntityIds ids;
    for (const EntityPtr& entity : _state.Entities) {
        if (std::ranges::count(kLasting, entity->Type) == 0) ids.insert(entity->Id());
    }
    return ids;
}

}  // namespace game
