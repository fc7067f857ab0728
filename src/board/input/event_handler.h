#pragma once

#include <span>
#include <vector>

#include "board/input/pointer_handler.h"
#include "engine/scene/component.h"

namespace game {

class CameraRoot;
struct MergeChainSettings;

// Receives the touches on the surface behind all controls. It doesn't change the board itself.
class EventHandler final : public engine::Component,
                           public IEventHandler,
                           public engine::IPointerDownHandler,
                           public engine::IPointerMoveHandler,
                           public engine::IPointerUpHandler,
                           public engine::ILateUpdated {
public:
    void Construct(CameraRoot& cameraRoot, const MergeChainSettings& taps) {
        _cameraRoot = &cameraRoot;
        _taps = &taps;
    }

    const IPointerHandler& MainPointer() const override { return _mainPointer; }
    const IPointerHandler& SecondaryPointer() const override { return _secondaryPointer; }
    // The ids of all pointers that are down, even those that nothing follows, in the order in which they were pressed.
    std::span<const int> ActivePointers() const { return _activePointers; }

    void OnPointerDown(const engine::PointerEvent& event) override;
    void OnPointerMove(const engine::PointerEvent& event) override;
    void OnPointerUp(const engine::PointerEvent& event) override;
    void OnLateUpdate() override;

private:
    bool PositionWithinBorder(engine::Vector2 position) const;
    PointerHandler* FindPointer(int pointerId);
    // How far a press may move before it is a drag. Seen from afar, the next cell may be nearer than the farthest that
    // a thumb slides while it taps.
    float TapReach(const engine::PointerEvent& event) const;

    float _minMoveForDrag = 0;  // taken from Input::TapReach

    CameraRoot* _cameraRoot = nullptr;
    const MergeChainSettings* _taps = nullptr;
    std::vector<int> _activePointers;
    PointerHandler _mainPointer{_activePointers};
    PointerHandler _secondaryPointer{_activePointers};

    RECORD_FROM(engine::Component, EventHandler, _minMoveForDrag)
};

}  // namespace game
