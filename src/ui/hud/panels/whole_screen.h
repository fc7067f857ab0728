#pragma once

#include <memory>

#include "engine/scene/ref.h"

namespace game {

class CameraRoot;
class GameUIAnimationController;
class IUiManager;
class UiInputBlocker;

// Takes the whole screen for an important animation in the world. Meanwhile the panels are hidden, taps and gestures
// are ignored, and no window, offer or lesson comes.
class WholeScreen final : public engine::Tracked {
public:
    using Hold = std::shared_ptr<void>;

    WholeScreen(CameraRoot& camera, GameUIAnimationController& hud, IUiManager& windows);

    // The screen is free again when the last hold has been released.
    [[nodiscard]] Hold Take();
    bool IsTaken() const { return !_hold.expired(); }

private:
    void Free();

    engine::Ref<CameraRoot> _camera;
    engine::Ref<GameUIAnimationController> _hud;
    IUiManager& _windows;
    engine::Ref<UiInputBlocker> _inputBlocker;
    std::weak_ptr<void> _hold;
};

}  // namespace game
