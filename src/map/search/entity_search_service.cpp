/*
 * Turns the id of a wanted entity into a place on the board and pings it. SearchEntity picks a
 * route by the class of the config: goods lead to a built house, auto-collectables to their
 * product source, and tools to the harbor. The routes look the entity up in the shared game state
 * and hand it to the ping service, which does the visible part. Nothing here changes the state.
 */
#include "map/search/entity_search_service.h"

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "engine/random/random.h"
#include "features/buildings/i_house_service.h"
#include "framework/utils/class_name.h"
#include "map/search/i_entity_ping_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void EntitySearchService::SearchEntity(const std::string& entityId) {
    const auto* config = _configs.Get<GameEntityConfig>(entityId);
    // An id without a config gives null, and a dynamic_cast of null is null again, so an unknown
    // id falls through to the last branch and is logged with the kind "none".
    if (dynamic_cast<const GoodsConfig*>(config)) {
        TrySearchGoodsSource(entityId);
    } else if (dynamic_cast<const AutoCollectableConfig*>(config)) {
        SearchProductSource(entityId);
    } else if (dynamic_cast<const ToolConfig*>(config)) {
        SearchHarbor();
    } else {
        std::string kind = config ? ShortClassName(typeid(*config)) : "none";
        LogError("No search method for type " + kind + " of id " + entityId);
    }
}

bool EntitySearchService::TrySearchGoodsSource(const std::string& goodsId) {
    for (const std::string& houseId : _houses->GetBuiltHouses()) {
        const HouseConfig* house = _houses->GetHouseConfig(houseId);
        // The first built house with a config that lists these goods decides the result. It is
        // true only if that house also stands on the board as an entity.
        if (!house || std::ranges::count(house->Goods, goodsId) == 0) continue;
        EntityPtr built = FirstWithId(_state, houseId);
        if (built) _ping.Ping(*built);
        return built != nullptr;
    }
    return false;
}

void EntitySearchService::SearchProductSource(const std::string& productId) {
    auto sources = _configs.Get<ProductSourceConfig>();
    auto source = std::ranges::find(sources, productId, &ProductSourceConfig::Product);
    if (source == sources.end()) return LogError("Can't find ProductSourceConfig for entity with id " + productId);
    // Tries the source itself first, then its lower merge levels, and at last an entity of the
    // generator type. Each step runs only if the one before found nothing.
    EntityPtr found = PickAvailable((*source)->Id);
    if (!found) found = SearchChildEntity((*source)->Id);
    if (!found) found = FirstOfType(_state, EntityType::ProductSourceGenerator);
    if (found) _ping.Ping(*found);
}

void EntitySearchService::SearchHarbor() {
    if (EntityPtr harbor = FirstOfType(_state, EntityType::Harbor)) _ping.Ping(*harbor);
}

EntityPtr EntitySearchService::SearchChildEntity(std::string parentId) const {
    auto configs = _configs.Get<GameEntityConfig>();
    // Counted, for a chain may run in a circle.
    for (size_t steps = 0; steps < configs.size(); ++steps) {
        // A child is a config whose MergedID names the parent, so the walk goes down the merge
        // chain. If A merges into B and B into C, a search below C tries B first and then A.
        auto child = std::ranges::find(configs, parentId, &GameEntityConfig::MergedID);
        if (child == configs.end()) break;
        parentId = (*child)->Id;
        if (EntityPtr found = PickAvailable(parentId)) return found;
    }
    return nullptr;
}

EntityPtr EntitySearchService::PickAvailable(const std::string& id) const {
    Entities found;
    std::ranges::copy_if(_state.Entities, std::back_inserter(found),
                         [&id](const EntityPtr& entity) { return entity->Id() == id && entity->IsAvailable(); });
    // The empty case has to be handled first, as there would be no index to draw. With three
    // matches the index is 0, 1 or 2, so repeated searches may lead to different entities.
    return found.empty() ? nullptr : found[Random::Shared().Below(0, static_cast<int>(found.size()))];
}

}  // namespace game
