/*
 * Waits for collected entities and, when wands are among them, turns the camera to an area and
 * offers to unlock it. The constructor subscribes, and the event drives all the rest, so there is
 * nothing to call.
 */
#pragma once

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Area;
class CameraRoot;
class EntitiesPopupsManager;
class GameState;
class IEventRouter;
class MapLevelDataProvider;

// Leads the player to the area that the wands just collected have made affordable.
class WandsCollectService final {
public:
    WandsCollectService(IEventRouter& events, CameraRoot& camera, GameState& state, MapLevelDataProvider& mapLevel,
                        engine::Lazy<EntitiesPopupsManager> popups);

private:
    void OnEntityCollected(const Entities& entities);
    void TryFocusCamera();
    bool CanBePaidInWands(const Area& area) const;

    CameraRoot& _camera;
    const GameState& _state;
    const MapLevelDataProvider& _mapLevel;
    engine::Lazy<EntitiesPopupsManager> _popups;
    // The handler captures this, so the subscription must not outlive the service.
    DisposableCollection _subscriptions;
};

}  // namespace game
