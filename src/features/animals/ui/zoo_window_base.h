#pragma once

#include "engine/scene/ref.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class RewardObjectUIController;
class ZooWindows;

// A window that acts on the zoo's board, and so closes when the player travels.
class ZooWindowBase : public AnimatedWindowBase {
public:
    void Construct(ZooWindows& windows) { _windows = &windows; }

    RECORD_FROM(AnimatedWindowBase, ZooWindowBase, rewardObjectUIController)

protected:
    ZooWindows& Windows() const { return *_windows; }

    engine::Ref<RewardObjectUIController> rewardObjectUIController;  // absent where the window has no gift

private:
    void OnSubjectGone() override;

    ZooWindows* _windows = nullptr;
};

}  // namespace game
