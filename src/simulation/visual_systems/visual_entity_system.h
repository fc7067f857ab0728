/*
 * Declares a system that runs each frame in the Visual order and turns requests from the game
 * state into entity views. Spawning goes through tasks, which may last longer than one frame,
 * while updating and destroying views are plain calls that are done when they return. The system
 * holds its collaborators by reference, so they must outlive both it and the tasks it has started.
 */
#pragma once

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace engine {
class Container;
}

namespace game {

class CameraRoot;
class EntityViewVisual;
class GameEntityView;
class GameState;
class IAssetsFactory;
class IEventProvider;
class IMap;
struct MapConfig;
struct MergeSystemSettings;
class Arrivals;
struct ViewDestroyRequest;
struct ViewSpawnRequest;
struct VisualSystemSettings;

// Creates, changes and removes the views of entities, according to the requests in the game state.
class VisualEntitySystem final : public FrameTimeSystem<ExecutionOrder::Visual> {
public:
    // mapConfig is the only argument without a member of its own, so whatever is needed from it
    // must be taken during construction. The two direction vectors are const and can only be set
    // in the initializer list.
    VisualEntitySystem(VisualSystemSettings& settings, GameState& state, IMap& map, IEventProvider& events,
                       IAssetsFactory& assets, MergeSystemSettings& mergeSettings, CameraRoot& camera,
                       MapConfig& mapConfig, Arrivals& arrivals, engine::Container& container);

    void DoUpdate(float deltaTime) override;

private:
    engine::Task<> SpawnViews();
    void ReportFreeCells();
    // Takes the request by value, because a task may go on after the caller's own request is gone.
    engine::Task<> SpawnView(ViewSpawnRequest request);
    engine::Task<engine::Ref<EntityViewVisual>> CreateVisual(engine::Ref<GameEntityView> view);
    void SetUp(GameEntityView& view);
    void UpdateViews();
    void DestroyView(const ViewDestroyRequest& request);

    const VisualSystemSettings& _settings;
    GameState& _state;
    IMap& _map;
    IEventProvider& _events;
    IAssetsFactory& _assets;
    const MergeSystemSettings& _mergeSettings;
    CameraRoot& _camera;
    Arrivals& _arrivals;
    engine::Container& _container;
    // The distance from one cell to the next along each axis, in the world.
    const engine::Vector2 _xDirection;
    const engine::Vector2 _yDirection;
    BusyFlag _spawning;
};

}  // namespace game
