#pragma once

#include <memory>

#include "engine/container/container.h"

namespace game {

class GameState;
class ItemsBookDataProvider;
class MapLevelDataProvider;
struct LevelAreaConfig;

// Checks one kind of condition for revealing an area.
class BaseMapLevelProcessor {
public:
    virtual ~BaseMapLevelProcessor() = default;
    virtual bool CanReveal(const LevelAreaConfig& config) const = 0;
};

// The player has reached a certain level on this map.
class LevelProcessor final : public BaseMapLevelProcessor {
public:
    explicit LevelProcessor(MapLevelDataProvider& mapLevel) : _mapLevel(mapLevel) {}
    bool CanReveal(const LevelAreaConfig& config) const override;

private:
    MapLevelDataProvider& _mapLevel;
};

// An item has been explored.
class EntityExplorationProcessor final : public BaseMapLevelProcessor {
public:
    explicit EntityExplorationProcessor(ItemsBookDataProvider& itemsBook) : _itemsBook(itemsBook) {}
    bool CanReveal(const LevelAreaConfig& config) const override;

private:
    ItemsBookDataProvider& _itemsBook;
};

// A totem has left the board.
class TotemCompleteProcessor final : public BaseMapLevelProcessor {
public:
    explicit TotemCompleteProcessor(GameState& gameState) : _gameState(gameState) {}
    bool CanReveal(const LevelAreaConfig& config) const override;

private:
    GameState& _gameState;
};

// Another area is unlocked.
class StaticSourceLockedMapLevelProcessor final : public BaseMapLevelProcessor {
public:
    explicit StaticSourceLockedMapLevelProcessor(GameState& gameState) : _gameState(gameState) {}
    bool CanReveal(const LevelAreaConfig& config) const override;

private:
    GameState& _gameState;
};

class MapLevelProcessorFactory {
public:
    explicit MapLevelProcessorFactory(engine::Container& container) : _container(container) {}

    template <class Processor>
    std::unique_ptr<BaseMapLevelProcessor> Create() const {
        return _container.Build<Processor>();
    }

private:
    engine::Container& _container;
};

}  // namespace game
