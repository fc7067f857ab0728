#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameState;
class IGameStateLoader;
class MapLevelDataProvider;

// Puts the level's reward objects back, and brings those that were sent to it while it wasn't loaded.
class RewardsInitializer final : public BaseInitService {
public:
    RewardsInitializer(ApplicationEntry& entry, GameState& state, IGameStateLoader& savedLevels,
                       MapLevelDataProvider& mapLevel)
        : BaseInitService(entry), _state(state), _savedLevels(savedLevels), _mapLevel(mapLevel) {}

    engine::Task<> Init() override;

private:
    GameState& _state;
    IGameStateLoader& _savedLevels;
    MapLevelDataProvider& _mapLevel;
};

}  // namespace game
