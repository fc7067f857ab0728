/*
 * Builds the merge chains from the configs and answers questions about them by searching the list
 * in order, so an item held by several chains counts as part of the first. LoadConfigs has to run
 * before the searches can find a chain. What the player has seen is kept in the item book: board
 * events arrive through the subscriptions made in the constructor, and the handlers pick out the
 * entities that count as seen and pass them to AddExploredEntity, which tells analytics and the
 * other listeners.
 */
#include "board/chains/entity_chain_service.h"

#include <algorithm>
#include <stdexcept>

#include "board/areas/area_entities.h"
#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/items_book/item_book_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/items_book_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

EntityChainService::EntityChainService(IConfigManager& configs, GameState& state, Lazy<IMap> map,
                                       AnalyticsService& analytics, ItemBookService& book, IEventRouter& events)
    : _configs(configs), _state(state), _map(map), _analytics(analytics), _book(book), _events(events) {
    Subscribe();
}

void EntityChainService::LoadConfigs() {
    // The start-up runs again after a travel, when others still hold pointers to these chains.
    if (!_chains.empty()) return;
    for (const EntityChainConfig* config : _configs.Get<EntityChainConfig>()) {
        EntityChain chain{config->Type, config, {}};
        for (const std::string& id : config->Entities) {
            const auto* entity = _configs.Get<GameEntityConfig>(id);
            if (!entity)
                LogError(Format("Null entity config at {0} at index {1}", config->Id, chain.EntityConfigs.size()));
            // A missing config is stored as null, not left out, so that a level is the same index
            // here and in the config's Entities. GetEntityInChain relies on this when it reads an
            // id by level.
            chain.EntityConfigs.push_back(entity);
        }
        // The searches return pointers into this vector. Adding a chain later could move the
        // elements and leave those pointers dangling, so the whole list is filled in one pass.
        _chains.push_back(std::move(chain));
    }
}

const EntityChain* EntityChainService::GetChainOfEntity(std::string_view entityId) const {
    auto found = std::ranges::find_if(_chains, [&](const EntityChain& chain) { return chain.Holds(entityId); });
    return found == _chains.end() ? nullptr : &*found;
}

const EntityChain* EntityChainService::GetChain(std::string_view chainId) const {
    auto found = std::ranges::find_if(_chains, [&](const EntityChain& chain) { return chain.Config->Id == chainId; });
    return found == _chains.end() ? nullptr : &*found;
}

int EntityChainService::GetLevelInChain(std::string_view entityId) const {
    const EntityChain* chain = GetChainOfEntity(entityId);
    return chain ? chain->LevelOf(entityId) : -1;
}

bool EntityChainService::IsEntityIdInItemChain(std::string_view itemId, std::string_view entityId) const {
    // Looks at the chains themselves and doesn't compare the results of GetChainOfEntity, because
    // two items may share a chain that isn't the first one for either of them.
    return std::ranges::any_of(_chains,
                               [&](const EntityChain& chain) { return chain.Holds(entityId) && chain.Holds(itemId); });
}

bool EntityChainService::IsMergable(const GameEntity& entity) const {
    const std::string& result = entity.Config->MergedID;
    if (result.empty()) return false;
    // The final item of an event can be won only once.
    const EntityChain* chain = GetChainOfEntity(entity.Id());
    // Only the step to the last item of such a chain is refused, and only once that item is
    // explored. The chain was found through one of its own items, so its Entities can't be empty
    // and back() is valid.
    return !(chain && chain->Type == EntityType::LiveOpsCollectionSource && result == chain->Config->Entities.back() &&
             IsEntityExplored(result));
}

// Chooses a starting level by the method and walks down to level 0. For an item at level 3, All
// tries 3, 2, 1, 0 and IgnoreSelf tries 2, 1, 0. IgnoreSelfActive first looks for an available
// item at level 3 that isn't active, then goes on like IgnoreSelf.
EntityPtr EntityChainService::GetEntityInChain(std::string_view entityId, ChainGetterMethod method) const {
    const EntityChain* chain = GetChainOfEntity(entityId);
    if (!chain) return nullptr;

    int level = chain->LevelOf(entityId);
    switch (method) {
        case ChainGetterMethod::All: break;
        case ChainGetterMethod::IgnoreSelfActive:
            for (const EntityPtr& entity : _state.Entities) {
                if (!entity->IsActive && entity->Id() == entityId && entity->IsAvailable()) return entity;
            }
            [[fallthrough]];
        // For an item at level 0 this gives -1, so the loop below doesn't run and the result is
        // null.
        case ChainGetterMethod::IgnoreSelf: --level; break;
        default: throw std::out_of_range(Format("method: {0} is no way to search a chain", method));
    }
    for (; level >= 0; --level) {
        // The id comes from the chain's config, since the entry in EntityConfigs may be null at
        // this level.
        const std::string& id = chain->Config->Entities[level];
        auto isAtHand = [&id](const GameEntity& entity) { return entity.Id() == id && entity.IsAvailable(); };
        if (EntityPtr found = FirstWhere(_state, isAtHand)) return found;
    }
    return nullptr;
}

bool EntityChainService::IsEntityExplored(std::string_view entityId) const { return _book.IsEntityExplored(entityId); }

bool EntityChainService::IsEntityCollected(std::string_view entityId) const {
    return _book.IsEntityCollected(entityId);
}

bool EntityChainService::IsChainStarted(const EntityChain& chain) const {
    return std::ranges::any_of(chain.Config->Entities, [this](const std::string& id) { return IsEntityExplored(id); });
}

// A chain without entities counts as finished, as all_of is true for an empty list, though
// IsChainStarted is false for it.
bool EntityChainService::IsChainFinished(const EntityChain& chain) const {
    return std::ranges::all_of(chain.Config->Entities, [this](const std::string& id) { return IsEntityExplored(id); });
}

std::optional<std::string> EntityChainService::GetEntityWithUncollectedExploreReward(
    std::span<const EntityChainConfig* const> chains) const {
    // The order of the given chains sets the priority: a later chain is looked at only if the
    // earlier ones have no reward waiting. Which item of a chain comes first is up to the book.
    for (const EntityChainConfig* chain : chains) {
        const ExploredEntityData* found = _book.GetExploredEntityData([chain](const ExploredEntityData& data) {
            return !data.IsRewardCollected && std::ranges::count(chain->Entities, data.Id) > 0;
        });
        if (found) return found->Id;
    }
    return std::nullopt;
}

void EntityChainService::AddExploredEntity(const std::string& entityId) {
    // Analytics and the event follow only when the book accepts the id, so a refused id is not
    // announced. An item in no chain still triggers the event, but sends no analytics.
    if (!_book.TryAddExploredEntity(entityId)) return;
    if (const EntityChain* chain = GetChainOfEntity(entityId)) _analytics.SendItemChain(entityId, *chain->Config);
    _events.Trigger<NewExploredEntityEvent>(entityId);
}

// The handlers capture this, so they mustn't outlive the service; their subscriptions are gathered
// in _subscriptions for that reason.
void EntityChainService::Subscribe() {
    auto exploreActive = [this](const Entities& entities) { ExploreActive(entities); };
    auto explore = [this](const EntityPtr& entity) { AddExploredEntity(entity->Id()); };

    _events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) { ExploreActive(merge.ForGood()); })
        .AddTo(_subscriptions);
    // Entities that are created inactive are passed over here and are added when their activation
    // event arrives.
    _events.Get<EntitiesCreatedEvent>().Subscribe(exploreActive).AddTo(_subscriptions);
    _events.Get<EntityActivatedEvent>().Subscribe(explore).AddTo(_subscriptions);
    _events.Get<FloatingCollectedEvent>().Subscribe(explore).AddTo(_subscriptions);
    _events.Get<HouseActivatedEvent>()
        .Subscribe([this](const EntityPtr& house) {
            AddExploredEntity(house->Id());
            _analytics.SendBuildingBuilt(house->Id(), ToText(house->Type));
        })
        .AddTo(_subscriptions);
    _events.Get<CollectionOpenedEvent>()
        .Subscribe([this](const EntityPtr& chest) { _book.NoteOpened(chest->Id()); })
        .AddTo(_subscriptions);
    _events.Get<AreaCellsUnlocked>().Subscribe([this](int areaIndex) { ExploreArea(areaIndex); }).AddTo(_subscriptions);
    _events.Get<EntitiesSpawnedOnAreaEvent>()
        .Subscribe([this](const Entities& entities) { ExploreUncovered(entities); })
        .AddTo(_subscriptions);
}

void EntityChainService::ExploreActive(const Entities& entities) {
    for (const EntityPtr& entity : entities) {
        if (entity->IsActive) AddExploredEntity(entity->Id());
    }
}

void EntityChainService::ExploreArea(int areaIndex) {
    Entities entities = EntitiesOfArea(_state, *_map, areaIndex);
    // Inactive entities and those on inaccessible cells are dropped here, and ExploreUncovered
    // then drops the covered ones. The list is a local one, so erasing from it leaves the game
    // state as it is.
    std::erase_if(entities, [this](const EntityPtr& entity) {
        return !entity->IsActive || !_map->GetCell(entity->Position()).IsAccessible;
    });
    ExploreUncovered(entities);
}

void EntityChainService::ExploreUncovered(const Entities& entities) {
    for (const EntityPtr& entity : entities) {
        // The cell is checked only at the time of the event. A covered entity isn't remembered for
        // later, so another event has to report it once it is uncovered.
        if (!_map->GetCell(entity->Position()).IsBlockedByOtherObjects()) AddExploredEntity(entity->Id());
    }
}

}  // namespace game
