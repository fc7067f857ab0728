/*
 * Declares the search that leads from an entity id to a pinged entity on the board. It reads
 * configs, game state and built houses, and leaves the camera and marker to IEntityPingService.
 */
#pragma once

#include "engine/container/injected.h"
#include "map/search/i_entity_search_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IConfigManager;
class IEntityPingService;
class IHouseService;

class EntitySearchService final : public IEntitySearchService {
public:
    EntitySearchService(IConfigManager& configs, GameState& state, engine::Lazy<IHouseService> houses,
                        IEntityPingService& ping)
        : _configs(configs), _state(state), _houses(houses), _ping(ping) {}

    void SearchEntity(const std::string& entityId) override;
    bool TrySearchGoodsSource(const std::string& goodsId) override;
    void SearchProductSource(const std::string& productId);
    void SearchHarbor();
    // One of the highest level below the parent that the player has; null when there is none.
    EntityPtr SearchChildEntity(std::string parentId) const;

private:
    EntityPtr PickAvailable(const std::string& id) const;

    // The collaborators are kept by reference, so the configs, the state and the ping service must
    // outlive this object. Configs and state are const here, as a search only reads them.
    const IConfigManager& _configs;
    const GameState& _state;
    engine::Lazy<IHouseService> _houses;
    IEntityPingService& _ping;
};

}  // namespace game
