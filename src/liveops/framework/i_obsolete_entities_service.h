#pragma once

namespace game {

class GameEntity;

// Knows which entities have outlived their event or their chain. These don't merge, and a tap replaces them with
// something else.
class IObsoleteEntitiesService {
public:
    virtual ~IObsoleteEntitiesService() = default;
    virtual bool IsEntityObsolete(const GameEntity& entity) const = 0;
    // Call this when the entity has left the board.
    virtual void Forget(const GameEntity& entity) = 0;
};

}  // namespace game
