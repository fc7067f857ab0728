#pragma once

#include <optional>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"

namespace game {

class CameraRoot;
class GameEntityView;
class IEntityMap;
class IMergeProcessor;
class MoveProcessors;
enum class SelectionType;
struct MoveSystemSettings;

// Moves the dragged view with the pointer: from cell to cell, or freely while the pointer is fast. Points are screen
// pixels.
class DragFollower {
public:
    DragFollower(const MoveSystemSettings& settings, IEntityMap& map, CameraRoot& camera, MoveProcessors& processors,
                 const IMergeProcessor& merges)
        : _settings(settings), _map(map), _camera(camera), _processors(processors), _merges(merges) {}

    void Begin(GameEntityView& view, SelectionType pickedBy, engine::Vector2Int pickedCell, engine::Vector2 pointer);
    void Follow(GameEntityView& view, engine::Vector2 pointer, float deltaTime);
    // Stops the view where it is.
    void Stop() { _cellMoveTween.Kill(); }
    // Moves the view to the cell on which its entity stands now.
    void Return(GameEntityView& view);

    std::optional<engine::Vector2Int> CellUnder(const GameEntityView& view, engine::Vector2 pointer) const;
    // The cell of the entity's origin if it is dropped now. If it would merge with a group close beside that, the
    // group's cell.
    std::optional<engine::Vector2Int> TargetUnder(const GameEntityView& view, engine::Vector2 pointer) const;

private:
    engine::Vector3 GroundUnder(engine::Vector2 pointer) const;
    engine::Vector3 ShiftedGroundUnder(const GameEntityView& view, engine::Vector2 pointer) const;
    void ReportSpeed(float speed, bool isFast) const;
    void Float(GameEntityView& view, engine::Vector2 pointer, float maxStep);
    void Step(GameEntityView& view, engine::Vector2 pointer);
    void SlideTo(GameEntityView& view, engine::Vector3 position);

    const MoveSystemSettings& _settings;
    const IEntityMap& _map;
    const CameraRoot& _camera;
    MoveProcessors& _processors;
    const IMergeProcessor& _merges;

    engine::Tween _cellMoveTween;
    engine::Vector3 _lastPointerPosition;
    engine::Vector3 _pointerToOrigin;  // from the pointer to the middle of the entity's first cell
    bool _isPointerShifted = false;
    bool _wasFastMoving = false;
};

}  // namespace game
