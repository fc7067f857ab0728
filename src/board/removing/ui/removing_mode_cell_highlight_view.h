#pragma once

#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

// Lets a cell flash in removing mode, and then destroys itself.
class RemovingModeCellHighlightView final : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    int AnimationsCount = 2;
    RECORD_FROM(engine::Component, RemovingModeCellHighlightView, Animator, AnimationsCount)

    void Init(bool isRemoving);
    // Called at the end of each of its animations.
    void AnimationFinishedHandler();

private:
    int _animationsCounter = 0;
};

}  // namespace game
