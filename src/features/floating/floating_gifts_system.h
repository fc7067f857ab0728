#pragma once

#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AudioService;
class CameraRoot;
class FloatingService;
class FloatingViews;
class GameState;
class IEventHandler;
class IFloatingLimiter;
struct FloatingGiftsSettings;

// Runs the waves, and lets a finger drag a floating aside.
class FloatingGiftsSystem final : public FrameTimeSystem<ExecutionOrder::Click>, public ICleanupSystem {
public:
    FloatingGiftsSystem(GameState& state, const FloatingGiftsSettings& settings, IEventHandler& input,
                        IFloatingLimiter& limiter, FloatingService& waves, FloatingViews& views, CameraRoot& camera,
                        AudioService& audio)
        : _state(state),
          _settings(settings),
          _input(input),
          _limiter(limiter),
          _waves(waves),
          _views(views),
          _camera(camera),
          _audio(audio) {}

    void DoUpdate(float deltaTime) override;
    // Ends a drag only here, at the end of the frame, so that the board still knows of it in that whole frame.
    void DoClean() override;

private:
    void PickUp();
    void Drag(float deltaTime);

    GameState& _state;
    const FloatingGiftsSettings& _settings;
    const IEventHandler& _input;
    const IFloatingLimiter& _limiter;
    FloatingService& _waves;
    FloatingViews& _views;
    CameraRoot& _camera;
    AudioService& _audio;
    bool _isDragActive = false;
    engine::Vector3 _moveShift;  // from the pointer to the floating
};

}  // namespace game
