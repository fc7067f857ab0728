/*
 * Reveals a label's text over time, either by fading the characters in or by raising the count of
 * visible ones. The base class starts and stops the routine, and the derived classes supply its
 * steps and the final state.
 */
#include "ui/effects/text_animations.h"

#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/tasks/wait.h"
#include "engine/text/text_block.h"
#include "engine/ui/widgets/label.h"

namespace game {

using namespace engine;

void BaseTextAnimation::Animate(Label& text) {
    _text = text;
    // An empty text counts as finished at once, and no routine starts.
    _isFinished = text.CharacterCount() == 0;
    if (!_isFinished) _routine.Start(*_owner, [this](CancelToken stop) { return Run(stop); });
}

void BaseTextAnimation::ForceFinish() {
    // Stopped first, so that no later step can undo ShowAll.
    _routine.Stop();
    if (_text) ShowAll();
    // A cancelled Run doesn't reach its own last line, so the flag is set here.
    _isFinished = true;
}

Task<> AlphaTextAnimation::Run(CancelToken stop) {
    SetAlpha(0);
    // Seconds since the first character began to appear.
    for (float time = -_characterDelay;;) {
        co_await NextFrame().ThrowOn(stop);
        float delta = FrameLoop::Current().Clock().Delta;
        time += delta;
        std::span<TextBlock::Character> characters = _text->Block().Characters();
        if (characters.empty()) break;
        Color color = characters.front().Colors[0];
        for (size_t i = 0; i < characters.size(); ++i) {
            // With a delay of 0.02 s, character 10 begins at 0.2 s. At 0.25 s it has waited 0.05
            // s.
            float waited = time - _characterDelay * static_cast<float>(i);
            color.A = waited > 0 ? Clamp01((waited + delta) / _characterAppearTime) : 0;
            characters[i].Colors.fill(color);
        }
        // After the loop, color holds the alpha of the last character. That one starts last, so
        // the others are opaque too.
        if (color.A >= 1) break;
    }
    _isFinished = true;
}

void AlphaTextAnimation::SetAlpha(float alpha) {
    for (TextBlock::Character& character : _text->Block().Characters()) {
        for (Color& color : character.Colors) color.A = alpha;
    }
}

Task<> AppearTextAnimation::Run(CancelToken stop) {
    // The first character shows at once, and the last is followed by one more delay before the
    // end.
    for (int shown = 1; shown <= _text->CharacterCount(); ++shown) {
        _text->VisibleCharacters = shown;
        co_await Seconds(_characterDelay).ThrowOn(stop);
    }
    _isFinished = true;
}

void AppearTextAnimation::ShowAll() { _text->VisibleCharacters = _text->CharacterCount(); }

}  // namespace game
