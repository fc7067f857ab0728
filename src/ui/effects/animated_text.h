#pragma once

#include <memory>

#include "engine/scene/component.h"
#include "ui/effects/text_animations.h"

namespace game {

// Lets the text of a label appear character by character.
class AnimatedText : public engine::Component {
public:
    // Also true before the first animation.
    bool IsFinished() const { return !_textAnimation || _textAnimation->IsFinished(); }
    // Call this when the label has its text.
    void Animate();
    void ForceFinish();

    RECORD_FROM(engine::Component, AnimatedText, text, characterDelay, characterAppearTime)

private:
    // If the label is hidden during the animation, it shows the whole text afterwards.
    void OnDisabled() override;

    engine::Ref<engine::Label> text;
    float characterDelay = 0.02f;
    float characterAppearTime = 0.15f;
    std::unique_ptr<ITextAnimation> _textAnimation;
};

}  // namespace game
