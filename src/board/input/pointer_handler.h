#pragma once

#include <optional>
#include <vector>

#include "board/input/i_event_handler.h"
#include "engine/input/pointer_event.h"

namespace game {

// Follows one pointer from its press to its release, and decides whether that is a tap or a drag.
class PointerHandler final : public IPointerHandler {
public:
    // The list belongs to the caller. It is only used for an error message.
    explicit PointerHandler(const std::vector<int>& activePointers) : _activePointers(activePointers) {}

    // Empty while no pointer is down.
    std::optional<int> PointerId() const { return _pointerId; }
    bool HasMoved() const { return _isDragging; }
    bool Tracks(int pointerId) const { return _pointerId == pointerId; }

    void OnPress(const engine::PointerEvent& event);
    void OnMove(const engine::PointerEvent& event, float minMoveForDrag);
    void OnRelease(const engine::PointerEvent& event);
    // From now on it is part of a pinch, so it neither taps nor drags anything.
    void JoinPinch();
    // Called at the end of each frame.
    void ResetState();

    bool DragActive() const override { return _pointerId.has_value(); }
    bool DragStarted() const override { return _frame.DragStarted; }
    bool DragInProcess() const override { return _frame.DragInProcess; }
    bool DragFinished() const override { return _frame.DragFinished; }
    bool IsClick() const override { return _frame.IsClick; }
    bool IsCancelled() const override { return _frame.IsCancelled; }
    engine::Vector2 Position() const override { return _position; }
    engine::Vector2 RawPosition() const override;
    engine::Vector2 PressPosition() const override { return _downPosition; }
    engine::Object* Object() const override { return _object.Get(); }

private:
    struct FrameFlags {
        bool DragStarted = false;
        bool DragInProcess = false;
        bool DragFinished = false;
        bool IsClick = false;
        bool IsCancelled = false;
    };

    const std::vector<int>& _activePointers;
    std::optional<int> _pointerId;
    bool _isDragging = false;
    FrameFlags _frame;
    engine::Vector2 _downPosition;
    engine::Vector2 _position;
    engine::Ref<engine::Object> _object;
};

}  // namespace game
