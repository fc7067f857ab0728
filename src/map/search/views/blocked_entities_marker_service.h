/*
 * Declares the service that marks the entity on a cell, and the init service that ties its tap
 * handling to loading and release of the game. The service keeps one marker at a time, together
 * with the view it belongs to.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "map/i_blocked_entities_marker_service.h"
#include "startup/base_init_service.h"

namespace game {

class ClickSystem;
class GameEntityView;
class IEntityMap;
class ITutorialHelper;
class TutorialMarker;

// Tracked gives the click handler an owner: it is added under this object and removed by it.
class BlockedEntitiesMarkerService final : public IBlockedEntitiesMarkerService, public engine::Tracked {
public:
    BlockedEntitiesMarkerService(IEntityMap& map, engine::Lazy<ClickSystem> clicks,
                                 engine::Lazy<ITutorialHelper> markers)
        : _map(map), _clicks(clicks), _markers(markers) {}

    // Between these two calls, a tap on the marked entity removes its marker.
    void Initialize();
    void Dispose();
    void ShowMarker(engine::Vector2Int cell) override;

private:
    void DestroyMarker();

    IEntityMap& _map;
    engine::Lazy<ClickSystem> _clicks;
    engine::Lazy<ITutorialHelper> _markers;
    engine::Ref<TutorialMarker> _marker;
    // Compared by address with the tapped view, so a tap on another entity leaves the marker
    // alone.
    engine::Ref<GameEntityView> _markedView;
};

class BlockedEntitiesMarkerInitializer final : public BaseInitService {
public:
    BlockedEntitiesMarkerInitializer(ApplicationEntry& entry, BlockedEntitiesMarkerService& service)
        : BaseInitService(entry), _service(service) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    BlockedEntitiesMarkerService& _service;
};

}  // namespace game
