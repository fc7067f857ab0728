#pragma once

#include <optional>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AudioService;
class CameraRoot;
class DragFollower;
class DragHighlights;
class EntitiesPopupsManager;
class GameEntityView;
class GameState;
class ICommandsProcessor;
class IEntityController;
class IEntityMap;
class IEventHandler;
class IMergeProcessor;
class IMoveLimiter;
class MoveProcessors;
class SelectionService;
enum class SelectionType;
struct MoveSystemSettings;

// Starts the drag of an entity that the player hasn't picked up from the board.
class IMovementInitializer {
public:
    virtual ~IMovementInitializer() = default;
    // The entity must have a view.
    virtual void InitializeMovement(EntityPtr entity, SelectionType pickedBy, engine::Vector2Int pickedCell) = 0;
};

// Lets the player drag entities. In the frame of the drop it requests the move, unless the merge system will merge the
// entity. At the end of that frame the view moves to the cell where its entity is then.
class MoveSystem final : public FrameTimeSystem<ExecutionOrder::Movement>,
                         public ICleanupSystem,
                         public IFallbackSystem,
                         public IMovementInitializer {
public:
    MoveSystem(GameState& state, const MoveSystemSettings& settings, IEventHandler& input, SelectionService& selection,
               IEntityMap& map, CameraRoot& camera, IMoveLimiter& limiter, DragFollower& follower,
               DragHighlights& highlights, MoveProcessors& processors, IMergeProcessor& merges,
               IEntityController& controller, ICommandsProcessor& commands, AudioService& audio,
               engine::Lazy<EntitiesPopupsManager> popups)
        : _state(state),
          _settings(settings),
          _input(input),
          _selection(selection),
          _map(map),
          _camera(camera),
          _limiter(limiter),
          _follower(follower),
          _highlights(highlights),
          _processors(processors),
          _merges(merges),
          _controller(controller),
          _commands(commands),
          _audio(audio),
          _popups(popups) {}

    void DoUpdate(float deltaTime) override;
    void DoClean() override;
    void Fallback() override { CleanMovement(); }
    void InitializeMovement(EntityPtr entity, SelectionType pickedBy, engine::Vector2Int pickedCell) override;

private:
    EntityPtr MovableOn(engine::Vector2Int cell) const;
    void BlockCameraOnPress();
    bool IsPinch() const;
    bool CanPickUp() const;
    void PickUp();
    void Grab(const EntityPtr& entity, SelectionType pickedBy, engine::Vector2Int pickedCell, engine::Vector2 point);
    void ContinueDrag(float deltaTime);
    bool TryDropOnUI(const EntityPtr& entity);
    void DropBySecondFinger(const EntityPtr& entity, engine::Vector2 point);
    void FinishMovement(const EntityPtr& entity, std::optional<engine::Vector2Int> target);
    void CleanMovement();
    void PutDown(GameEntityView& view);
    void Lift(GameEntityView& view, bool isLifted);

    GameState& _state;
    const MoveSystemSettings& _settings;
    const IEventHandler& _input;
    const SelectionService& _selection;
    const IEntityMap& _map;
    CameraRoot& _camera;
    const IMoveLimiter& _limiter;
    DragFollower& _follower;
    DragHighlights& _highlights;
    MoveProcessors& _processors;
    IMergeProcessor& _merges;
    IEntityController& _controller;
    ICommandsProcessor& _commands;
    AudioService& _audio;
    engine::Lazy<EntitiesPopupsManager> _popups;

    bool _isPointerActive = false;  // while a movable entity is pressed, the camera doesn't move
    bool _isActive = false;         // a drag is running
};

}  // namespace game
