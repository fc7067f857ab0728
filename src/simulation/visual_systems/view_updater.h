/*
 * Bundles one view with what its changes need, and offers an OnUpdate overload per kind of change.
 * It holds references and owns nothing, so all four must outlive it.
 */
#pragma once

#include "simulation/requests/view_update_methods.h"

namespace game {

class CameraRoot;
class GameEntityView;
class IMap;
struct VisualSystemSettings;

// Plays how a view changes.
struct ViewUpdater {
    GameEntityView& View;
    const VisualSystemSettings& Settings;
    CameraRoot& Camera;
    const IMap& Map;

    void OnUpdate(const ViewVisualUpdateMethod&) const;
    void OnUpdate(const MoveCameraUpdateMethod& method) const;
    void OnUpdate(const MoveToPositionUpdateMethod& method) const;
    void OnUpdate(const AreaSpawnUpdateMethod& method) const;
    void OnUpdate(const OpenUpdateMethod&) const;
};

}  // namespace game
