#pragma once

#include "simulation/requests/view_spawn_methods.h"

namespace game {

class Arrivals;
class GameEntityView;
struct MergeSystemSettings;
struct VisualSystemSettings;

// Plays how a view appears. The view was just created, and stands on its cell.
struct ViewSpawner {
    GameEntityView& View;
    const VisualSystemSettings& Settings;
    const MergeSystemSettings& MergeSettings;
    game::Arrivals& Arrivals;

    void OnSpawn(const InstantSpawnMethod&) const {}
    void OnSpawn(const AppearSpawnMethod& method) const;
    void OnSpawn(const EmergeSpawnMethod& method) const;
    void OnSpawn(const SemiMergeSpawnMethod& method) const;
    void OnSpawn(const ReappearSpawnMethod& method) const;
    void OnSpawn(const FlyToPositionSpawnMethod& method) const;
    void OnSpawn(const EjectFromSourceMethod& method) const;
    void OnSpawn(const SuperWorkerSpawnMethod& method) const;
    void OnSpawn(const DeliverySpawnMethod& method) const;
};

// Draws it above everything else with its trail, or again among the others.
void SetFlying(GameEntityView& view, bool isFlying);

}  // namespace game
