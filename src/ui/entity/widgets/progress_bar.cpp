/*
 * Divides a bar into segments and lets its fill blink. Init can be called again, as it first
 * removes the old tween and delimiters.
 */
#include "ui/entity/widgets/progress_bar.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/image.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::ProgressBar)

using namespace engine;

namespace game {

void ProgressBar::Init(int maxLevel, bool isFree) {
    constexpr float kBlinkSeconds = 0.8f;
    _progressBarTween.Kill();
    if (_progressBar) {
        // Kept from the first call only, because later the tint may be halfway through a blink.
        if (!_faintest) _faintest = _progressBar->Tint.A;
        _progressBar->Tint.A = *_faintest;
        _progressBarTween = FadeTo(*_progressBar, 1, kBlinkSeconds).Ease(Ease::Linear).BackAndForth();
    }

    _delimitersRoot->DestroyChildren();
    if (isFree) return;
    // A maxLevel of 4 needs 3 delimiters, and 1 needs none.
    for (int level = 1; level < maxLevel; ++level) {
        Anchors& anchor = Frame::Of(_delimiterTemplate->Copy({.Parent = _delimitersRoot.Get()})).Anchor;
        anchor.Min.X = anchor.Max.X = ShareOf(level, maxLevel);
    }
}

}  // namespace game
