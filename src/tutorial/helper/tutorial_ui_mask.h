#pragma once

#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Canvas;
class Graphic;
}  // namespace engine

namespace game {

// Dims the whole screen and takes all taps, except where a highlight makes a hole in it.
class TutorialUIMask final : public engine::Component {
public:
    bool IsActive() const { return _isActive; }
    void SetActive(bool isActive);
    // The order holds until the mask has faded out.
    void OverrideSorting(int sortingOrder);
    int SortingOrder() const;
    // The parent of the highlights.
    engine::Object& Sheet() const;

    RECORD_FROM(engine::Component, TutorialUIMask, maskObject, canvas, maskRenderer, maskingDuration)

private:
    void OnCreated() override;

    engine::Ref<engine::Object> maskObject;
    engine::Ref<engine::Canvas> canvas;
    engine::Ref<engine::Graphic> maskRenderer;
    float maskingDuration = 0;

    bool _isActive = false;
    engine::Color _targetColor;
    engine::Tween _fade;
};

// A hole in the TutorialUIMask.
class TutorialUIHighlight final : public engine::Component {
public:
    void SetScale(engine::Vector2 scale);
    void OverrideSorting(int order);

    RECORD_FROM(engine::Component, TutorialUIHighlight, visualRoot, canvas)

private:
    engine::Ref<engine::Object> visualRoot;
    engine::Ref<engine::Canvas> canvas;
};

}  // namespace game
