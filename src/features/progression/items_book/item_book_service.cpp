/*
 * Records the player's finds in the saved book section and works out which books and chains belong
 * to the loaded map level. Init rebuilds the level's lists from configs and must run before
 * BookChains is used or event sources are added. The finds are not split by level, so they outlast
 * a change of map, and the queries share one search over them.
 */
#include "features/progression/items_book/item_book_service.h"

#include <algorithm>

#include "features/progression/items_book/item_book_settings.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/items_book_data.h"
#include "save/sections/player_data.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void ItemBookService::Init() {
    const std::string& levelId = _player.Data->MapLevelId;
    BookConfigs = _configs.Get<ItemsBookConfig>();
    std::erase_if(BookConfigs, [&](const ItemsBookConfig* book) { return book->LevelId != levelId; });
    TitleHidden = _settings.GetBookItemData(levelId).TitleKey;
    DescriptionHidden = _settings.GetBookItemData(levelId).DescriptionKey;

    // Cleared first so that Init can run again for another level without chains and source ids
    // piling up.
    ChainConfigs.clear();
    _bookChains.clear();
    _eventSourceIds.clear();
    // Gives each book an entry even if no chain matches it; BookChains uses at(), which would
    // throw for a missing key.
    for (const ItemsBookConfig* book : BookConfigs) _bookChains[book];
    for (const EntityChainConfig* chain : _configs.Get<EntityChainConfig>()) {
        // Done before the book check below, so sources from chains outside this level's books are
        // collected too.
        if (chain->Type == EntityType::LiveOpsCollectionSource)
            _eventSourceIds.insert(_eventSourceIds.end(), chain->Entities.begin(), chain->Entities.end());
        // The search stops at the first book that lists the chain. With books A and B both naming
        // it, only A gets it, and ChainConfigs holds it once.
        auto book = std::ranges::find_if(BookConfigs, [chain](const ItemsBookConfig* config) {
            return std::ranges::count(config->Chains, chain->Id) > 0;
        });
        if (book == BookConfigs.end()) continue;
        ChainConfigs.push_back(chain);
        _bookChains[*book].push_back(chain);
    }
}

bool ItemBookService::TryAddExploredEntity(std::string_view entityId) {
    if (GetExploredEntityData([&](const ExploredEntityData& data) { return data.Id == entityId; })) return false;
    // An event source counts as found only if a valid copy exists in the game state. This comes
    // after the cheaper lookup of known ids, so the entities are scanned only for new ones.
    if (std::ranges::count(_eventSourceIds, entityId) > 0 && !HasLiveCopy(entityId)) return false;
    _book.Data.GetOrCreate().ExploredEntities.push_back({.Id = std::string(entityId), .IsExplored = true});
    return true;
}

// Copies that are obsolete or marked outdated are passed over; an entity without the mark counts
// as current.
bool ItemBookService::HasLiveCopy(std::string_view entityId) const {
    return std::ranges::any_of(_state.Entities, [&](const EntityPtr& entity) {
        if (entity->Id() != entityId || _obsolete->IsEntityObsolete(*entity)) return false;
        const auto* mark = entity->Find<OutdatedEntityComponent>();
        return !mark || !mark->IsOutdated;
    });
}

// Only sets a flag on an existing find. An id that was never added stays unknown, and WasOpened
// keeps returning false for it.
void ItemBookService::NoteOpened(std::string_view entityId) {
    auto& explored = _book.Data.GetOrCreate().ExploredEntities;
    if (auto found = std::ranges::find(explored, entityId, &ExploredEntityData::Id); found != explored.end())
        found->IsOpened = true;
}

bool ItemBookService::WasOpened(std::string_view entityId) const {
    return GetExploredEntityData([&](const ExploredEntityData& data) { return data.IsOpened && data.Id == entityId; });
}

// Removes whole records, so the opened and reward flags go with them and a later find starts
// afresh.
void ItemBookService::Forget(const EntityChainConfig& chain) {
    std::erase_if(_book.Data.GetOrCreate().ExploredEntities,
                  [&](const ExploredEntityData& data) { return std::ranges::count(chain.Entities, data.Id) > 0; });
}

bool ItemBookService::IsEntityExplored(std::string_view entityId) const {
    return GetExploredEntityData(
        [&](const ExploredEntityData& data) { return data.IsExplored && data.Id == entityId; });
}

bool ItemBookService::IsEntityCollected(std::string_view entityId) const {
    return GetExploredEntityData(
        [&](const ExploredEntityData& data) { return data.IsRewardCollected && data.Id == entityId; });
}

// One open gift is enough: if a chain's first item has its reward taken and its second is explored
// but not collected, the result is true.
bool ItemBookService::HasUncollectedReward(const EntityChainConfig& chain) const {
    return GetExploredEntityData([&](const ExploredEntityData& data) {
        return data.IsExplored && !data.IsRewardCollected && std::ranges::count(chain.Entities, data.Id) > 0;
    });
}

bool ItemBookService::HasUncollectedReward(const ChainConfigList& chains) const {
    return std::ranges::any_of(chains, [this](const EntityChainConfig* chain) { return HasUncollectedReward(*chain); });
}

// The pointer leads into the saved vector; adding or forgetting finds can invalidate it.
const ExploredEntityData* ItemBookService::GetExploredEntityData(
    FunctionRef<bool(const ExploredEntityData&)> filter) const {
    if (!_book.Data) return nullptr;
    const auto& explored = _book.Data->ExploredEntities;
    auto found = std::ranges::find_if(explored, filter);
    return found == explored.end() ? nullptr : &*found;
}

}  // namespace game
