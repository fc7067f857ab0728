#pragma once

#include "engine/motion/tween.h"
#include "ui/splines/spline_object.h"

namespace engine {
class Animator;
class Canvas;
}  // namespace engine

namespace game {

// The part of a quest's preview that flies to the preview, and then stays there.
class NewQuestSplineObject : public SplineObject {
public:
    // Its place in the preview.
    engine::Object& Home() const { return *_parent; }

    void OnActivation() override;
    void OnRelease() override;

    RECORD_FROM(SplineObject, NewQuestSplineObject, _parent, _canvas, _animator)

private:
    engine::Ref<engine::Object> _parent;
    engine::Ref<engine::Canvas> _canvas;
    engine::Ref<engine::Animator> _animator;
    engine::Tween _settling;
};

}  // namespace game
