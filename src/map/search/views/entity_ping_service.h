#pragma once

#include "map/search/i_entity_ping_service.h"

namespace game {

class CameraRoot;
struct EntitySearchSettings;

class EntityPingService final : public IEntityPingService {
public:
    EntityPingService(const EntitySearchSettings& settings, CameraRoot& camera)
        : _settings(settings), _camera(camera) {}

    void Ping(const GameEntity& entity) override;

private:
    const EntitySearchSettings& _settings;
    CameraRoot& _camera;
};

}  // namespace game
