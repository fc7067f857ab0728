#pragma once

#include <optional>
#include <string_view>

#include "engine/scene/object.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/sequence/game_action.h"

// Actions that show the player something on the board.
namespace game {

class Area;
class CameraRoot;
class GameEntityView;
class GameState;
class IslandDecorationBridge;
class ITutorialHelper;
class MapController;

// Finishes when the camera has arrived.
class MoveCameraAction : public GameAction {
public:
    explicit MoveCameraAction(CameraRoot& camera);
    engine::Task<> Start() override;
    void Update() override;

private:
    // Called at the start, since the view may not exist earlier, or may be gone with its map.
    virtual engine::Object* Target() const = 0;

    engine::Ref<CameraRoot> _camera;
};

class MoveCameraToAreaAction final : public MoveCameraAction {
public:
    MoveCameraToAreaAction(std::shared_ptr<Area> area, CameraRoot& camera)
        : MoveCameraAction(camera), _area(std::move(area)) {}

private:
    engine::Object* Target() const override;

    std::shared_ptr<Area> _area;
};

class MoveCameraToEntityAction final : public MoveCameraAction {
public:
    MoveCameraToEntityAction(EntityPtr entity, CameraRoot& camera)
        : MoveCameraAction(camera), _entity(std::move(entity)) {}

private:
    engine::Object* Target() const override;

    EntityPtr _entity;
};

class ShowWorldMarkerAction final : public GameAction {
public:
    ShowWorldMarkerAction(EntityPtr entity, float duration, engine::Vector2 offset, float angle,
                          ITutorialHelper& helper)
        : _entity(std::move(entity)), _timeLeft(duration), _offset(offset), _angle(angle), _helper(helper) {}
    engine::Task<> Start() override;
    void Update() override;

private:
    EntityPtr _entity;
    float _timeLeft;
    engine::Vector2 _offset;
    float _angle;
    ITutorialHelper& _helper;
};

class WaitForEntityDestroyAction final : public GameAction {
public:
    explicit WaitForEntityDestroyAction(engine::Ref<GameEntityView> view) : _view(std::move(view)) {}
    void Update() override {
        if (!_view) SetFinished();
    }

private:
    engine::Ref<GameEntityView> _view;
};

// Shows the bridge to the area that a totem reveals. Make this action before the area is revealed: it can only be found
// while it is under fog.
class SpawnIslandBridgeAction final : public GameAction {
public:
    SpawnIslandBridgeAction(std::string_view totemId, GameState& state, MapController& map);
    engine::Task<> Start() override;
    // Finishes if the bridge is gone with its level.
    void Update() override;

private:
    GameState& _state;
    std::optional<int> _areaIndex;
    engine::Ref<IslandDecorationBridge> _bridge;
};

}  // namespace game
