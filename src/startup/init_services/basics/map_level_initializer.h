#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameStateLoader;
class MapLevelDataProvider;

// Selects the saved records of the island that the player is on.
class MapLevelInitializer final : public BaseInitService {
public:
    MapLevelInitializer(ApplicationEntry& entry, GameStateLoader& gameStateLoader, MapLevelDataProvider& mapLevel)
        : BaseInitService(entry), _gameStateLoader(gameStateLoader), _mapLevel(mapLevel) {}

    engine::Task<> Init() override;

private:
    GameStateLoader& _gameStateLoader;
    MapLevelDataProvider& _mapLevel;
};

}  // namespace game
