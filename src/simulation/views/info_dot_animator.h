#pragma once

#include "engine/scene/component.h"

namespace engine {
class Canvas;
class CanvasGroup;
}  // namespace engine

namespace game {

// Fades the dot which tells the player that there is more to read. Times are in seconds.
class InfoDotAnimator final : public engine::Component {
public:
    engine::Ref<engine::Canvas> Canvas;
    engine::Ref<engine::CanvasGroup> CanvasGroup;
    RECORD_FROM(engine::Component, InfoDotAnimator, Canvas, CanvasGroup)

    void Show(float duration, float delay);
    void Hide(float duration, float delay);
    void Hide();
};

}  // namespace game
