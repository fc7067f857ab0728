#pragma once

namespace game {

class GameEntity;

// Entities that have outlived their event or their chain.
class IObsoleteEntitiesService {
public:
    virtual ~IObsoleteEntitiesService() = default;
    virtual bool IsEntityObsolete(const GameEntity& entity) const = 0;
};

class NoObsoleteEntities final : public IObsoleteEntitiesService {
public:
    bool IsEntityObsolete(const GameEntity&) const override { return false; }
};

}  // namespace game
