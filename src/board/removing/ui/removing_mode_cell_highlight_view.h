#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

// Flashes a cell in the removing mode, and then destroys itself.
class RemovingModeCellHighlightView final : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    int AnimationsCount = 2;
    RECORD_FROM(engine::Component, RemovingModeCellHighlightView, Animator, AnimationsCount)

    void Init(bool isRemoving);
    // Each of its animations calls this at its end.
    void AnimationFinishedHandler();

private:
    int _animationsCounter = 0;
};

}  // namespace game
