#pragma once

namespace game {

class GameEntity;

class IEntityPingService {
public:
    virtual ~IEntityPingService() = default;
    // Takes the camera to the entity, and points at it for a moment.
    virtual void Ping(const GameEntity& entity) = 0;
};

}  // namespace game
