/*
 * Ties a letter animation to a component's life: each Animate makes a fresh one, and hiding the
 * component completes it.
 */
#include "ui/effects/animated_text.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/label.h"

DEFINE_COMPONENT(game::AnimatedText)

namespace game {

void AnimatedText::Animate() {
    // Replacing the old animation destroys it, which stops its routine.
    _textAnimation = std::make_unique<AlphaTextAnimation>(*this, characterDelay, characterAppearTime);
    _textAnimation->Animate(*text);
}

void AnimatedText::ForceFinish() {
    if (!_textAnimation) return engine::LogError("Not text animation exists to stop it");
    _textAnimation->ForceFinish();
}

void AnimatedText::OnDisabled() {
    // The check also avoids the error that ForceFinish logs when nothing was animated.
    if (!IsFinished()) ForceFinish();
}

}  // namespace game
