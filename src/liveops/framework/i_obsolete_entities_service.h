#pragma once

namespace game {

class GameEntity;

// Entities that have outlived their event or their chain. They don't merge, and a tap trades them for something else.
class IObsoleteEntitiesService {
public:
    virtual ~IObsoleteEntitiesService() = default;
    virtual bool IsEntityObsolete(const GameEntity& entity) const = 0;
    // It has left the board.
    virtual void Forget(const GameEntity& entity) = 0;
};

}  // namespace game
