#pragma once

#include <functional>
#include <vector>

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

// Plays a bubble's "Show" and "Hide", and tells when it has gone.
class AreaBlockingResourceSourceAnimator : public ViewModelBehaviour {
public:
    void Show();
    // Each callback is called once: when the animation ends, or earlier if the bubble is disabled or destroyed.
    void Hide(std::function<void()> onHidden);
    // Called by the animation.
    void OnHidden();

private:
    void OnDisabled() override { OnHidden(); }

    engine::Ref<engine::Animator> _animator;
    std::vector<std::function<void()>> _onHidden;  // filled while the bubble is hiding

    RECORD_FROM(ViewModelBehaviour, AreaBlockingResourceSourceAnimator, _animator)
};

}  // namespace game
