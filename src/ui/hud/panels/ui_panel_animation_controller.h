#pragma once

#include "engine/animation/animator.h"
#include "engine/motion/tween.h"
#include "engine/ui/canvas_group.h"

namespace game {

// Slides one panel out of view and back. Its animator is only active during that.
class UIPanelAnimationController : public engine::Component {
public:
    void Show() { Play("Show"); }
    void Hide() { Play("Hide"); }

    RECORD_FROM(engine::Component, UIPanelAnimationController, animator, canvasGroup, animationDuration)

private:
    void OnCreated() override;
    void Play(engine::ParameterName trigger);
    void OnRequest();
    void QueueAnimationDisable();

    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::CanvasGroup> canvasGroup;
    float animationDuration = 1;
    engine::Tween _currentActionTween;
};

}  // namespace game
