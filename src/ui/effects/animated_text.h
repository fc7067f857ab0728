#pragma once

#include <memory>

#include "engine/scene/component.h"
#include "ui/effects/text_animations.h"

namespace game {

// Lets the text of a label appear character by character.
class AnimatedText : public engine::Component {
public:
    // Also before the first animation.
    bool IsFinished() const { return !_textAnimation || _textAnimation->IsFinished(); }
    // After the label has got its text.
    void Animate();
    void ForceFinish();

    RECORD_FROM(engine::Component, AnimatedText, text, characterDelay, characterAppearTime)

private:
    // Whoever comes back to it finds the whole text.
    void OnDisabled() override;

    engine::Ref<engine::Label> text;
    float characterDelay = 0.02f;
    float characterAppearTime = 0.15f;
    std::unique_ptr<ITextAnimation> _textAnimation;
};

}  // namespace game
