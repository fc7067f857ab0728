#pragma once

namespace game {

class GameEntity;

// The magnets, which gather equal items around one of them.
class IEntitySortingService {
public:
    virtual ~IEntitySortingService() = default;
    virtual bool IsActive() const = 0;
    virtual bool IsEntitySortable(const GameEntity& entity) const = 0;
};

class NoSorting final : public IEntitySortingService {
public:
    bool IsActive() const override { return false; }
    bool IsEntitySortable(const GameEntity&) const override { return false; }
};

}  // namespace game
