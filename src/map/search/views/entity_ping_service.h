/*
 * Declares the ping that joins camera focus and a temporary marker.
 */
#pragma once

#include "engine/container/injected.h"
#include "map/search/i_entity_ping_service.h"

namespace game {

class CameraRoot;
class ITutorialHelper;
struct EntitySearchSettings;

class EntityPingService final : public IEntityPingService {
public:
    EntityPingService(const EntitySearchSettings& settings, CameraRoot& camera, engine::Lazy<ITutorialHelper> hands)
        : _settings(settings), _camera(camera), _hands(hands) {}

    void Ping(const GameEntity& entity) override;

private:
    // Held by reference and read at each ping, so the settings must outlive the service.
    const EntitySearchSettings& _settings;
    CameraRoot& _camera;
    engine::Lazy<ITutorialHelper> _hands;
};

}  // namespace game
