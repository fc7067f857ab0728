#pragma once

#include "startup/base_init_service.h"

namespace game {

class CameraRoot;
class GameState;
class MapLevelDataProvider;
class PlayerDataProvider;
struct CameraMapLevelSettings;
enum class ZoomProgressType;

// Sets the camera up for the island, with the zoom that fits the player's progress. The game starts without that too.
class CameraInitializer final : public BaseInitService {
public:
    CameraInitializer(ApplicationEntry& entry, CameraMapLevelSettings& settings, CameraRoot& camera,
                      PlayerDataProvider& player, MapLevelDataProvider& mapLevel, GameState& gameState)
        : BaseInitService(entry),
          _settings(settings),
          _camera(camera),
          _player(player),
          _mapLevel(mapLevel),
          _gameState(gameState) {}

    engine::Task<> Init() override;
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    ExceptionBehaviour CleanInitBehaviour() const override { return ExceptionBehaviour::Continue; }

private:
    bool HasReached(ZoomProgressType type, int value) const;

    CameraMapLevelSettings& _settings;
    CameraRoot& _camera;
    PlayerDataProvider& _player;
    MapLevelDataProvider& _mapLevel;
    GameState& _gameState;
};

}  // namespace game
