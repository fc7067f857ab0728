#pragma once

#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class IEntityMap;
class IHighlighting;
struct VisualSystemSettings;

// Sometimes lets a chest near the camera sparkle.
class HighlightSystem final : public FrameTimeSystem<ExecutionOrder::Visual> {
public:
    HighlightSystem(IEntityMap& map, CameraRoot& camera, VisualSystemSettings& settings)
        : _map(map), _camera(camera), _settings(settings) {}

    void DoUpdate(float deltaTime) override;

private:
    // Null when there is none.
    IHighlighting* ChooseAround(engine::Vector2Int middle) const;
    IHighlighting* CandidateOn(engine::Vector2Int cell) const;

    IEntityMap& _map;
    CameraRoot& _camera;
    const VisualSystemSettings& _settings;
    float _timer = 0;
};

}  // namespace game
