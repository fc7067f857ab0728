#pragma once

#include <vector>

#include "engine/math/color.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class CanvasGroup;
class Image;
}  // namespace engine

namespace game {

// Gives the wheel the look of its level, and fades from one look to the next. Looks may share their parts.
class LotteryWheelViewModel final : public ViewModelBehaviour {
public:
    struct VisualElements {
        std::vector<engine::Ref<engine::CanvasGroup>> Elements;
        engine::Color BackColor;
        RECORD(VisualElements, Elements, BackColor)
    };

    void SetLevel(int level, bool immediately);
    // If the look doesn't change immediately, the old one stays for so many seconds.
    float ChangeDelay() const { return preSequenceDelay; }

    RECORD_FROM(ViewModelBehaviour, LotteryWheelViewModel, visualElements, background, stage, preSequenceDelay,
                transitionDuration)

private:
    void SetLevelVisuals(const VisualElements& to);
    void AnimateLevelChange(const VisualElements& from, const VisualElements& to);
    void AnimateLevelDeactivation(const VisualElements& from, const VisualElements& to);

    std::vector<VisualElements> visualElements;  // by the VisualIndex of a wheel
    engine::Ref<engine::Image> background;
    engine::Ref<engine::Animator> stage;
    float preSequenceDelay = 1;
    float transitionDuration = 0.5f;
    int _level = -1;  // the wheel hasn't been shown yet
    engine::Tween _change;
};

}  // namespace game
