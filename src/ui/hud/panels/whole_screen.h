#pragma once

#include <memory>

#include "engine/scene/ref.h"

namespace game {

class CameraRoot;
class GameUIAnimationController;
class IUiManager;
class UiInputBlocker;

// A great moment of the world takes the screen for itself. Meanwhile no panel is there, no tap and no gesture counts,
// and so no window, offer or lesson comes.
class WholeScreen final : public engine::Tracked {
public:
    using Hold = std::shared_ptr<void>;

    WholeScreen(CameraRoot& camera, GameUIAnimationController& hud, IUiManager& windows);

    // It is free again when the last hold has gone.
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
