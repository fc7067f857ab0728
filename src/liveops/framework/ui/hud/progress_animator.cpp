#include "liveops/framework/ui/hud/progress_animator.h"

#include <algorithm>

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "framework/utils/callbacks.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::ProgressAnimator)

namespace game {

using namespace engine;

namespace {

void ShowBar(IViewModelWithProgress& bar, int progress, int maximum) {
    bar.SetCurrentProgress(progress);
    bar.SetTargetProgress(maximum);
}

}  // namespace

void ProgressAnimator::AnimateProgress(IViewModelWithProgress& bar, int newLevel, int newProgress, int newMaximum) {
    _progressTween.Kill();
    int current = bar.CurrentProgress(), target = bar.TargetProgress();
    Sequence steps;
    if (_currentLevel < newLevel) {
        float rest = 1 - ShareOf(current, target);
        float first = ShareOf(rest, rest + ShareOf(newProgress, newMaximum));
        steps.Append(Count(bar, current, target, first))
            .Call([this, &bar, newLevel, newMaximum] {
                _currentLevel = newLevel;
                ShowBar(bar, 0, newMaximum);
            })
            .Append(Count(bar, 0, newProgress, 1 - first));
    } else {
        steps.Append(Count(bar, current, newProgress, 1));
    }
    steps.Call([this, &bar, newLevel, newProgress, newMaximum] {
        _currentLevel = newLevel;
        ShowBar(bar, newProgress, newMaximum);
    });
    _progressTween = steps.BoundTo(*this);
}

void ProgressAnimator::AnimateProgress(IViewModelWithProgress& bar, int newProgress, int maximum, bool overflow,
                                       bool resetToZero, std::function<void()> onComplete) {
    _progressTween.Kill();
    int current = bar.CurrentProgress(), oldMaximum = bar.TargetProgress();
    Sequence steps;
    if (overflow) {
        float first = ShareOf(oldMaximum - current, resetToZero ? oldMaximum : newProgress - current);
        int restart = resetToZero ? 0 : oldMaximum;
        steps.Append(Count(bar, current, oldMaximum, first))
            .Call([&bar, restart, maximum] { ShowBar(bar, restart, maximum); })
            .Append(Count(bar, restart, newProgress, 1 - first));
    } else {
        steps.Append(Count(bar, current, newProgress, 1));
    }
    steps.Call([&bar, newProgress, maximum, onComplete = std::move(onComplete)] {
        ShowBar(bar, newProgress, maximum);
        SafeInvoke(onComplete);
    });
    _progressTween = steps.BoundTo(*this);
}

void ProgressAnimator::AnimateRecord(IViewModelWithRecord& counter, int newRecord, std::function<void()> onComplete) {
    _recordTween.Kill();
    auto show = [&counter](int value) { counter.SetRecord(value); };
    _recordTween = Sequence()
                       .Append(Eased(Animate(counter.Record(), newRecord, _fillTime, show)))
                       .Call([show, newRecord, onComplete = std::move(onComplete)] {
                           show(newRecord);
                           SafeInvoke(onComplete);
                       })
                       .BoundTo(*this);
}

Tween ProgressAnimator::Count(IViewModelWithProgress& bar, int from, int to, float share) const {
    float seconds = _fillTime * std::clamp(share, 0.0f, 1.0f);
    return Eased(Animate(from, to, seconds, [&bar](int value) { bar.SetCurrentProgress(value); }));
}

Tween ProgressAnimator::Eased(const Tween& count) const {
    return _valueCurve ? count.Ease(*_valueCurve) : count.Ease(Ease::Linear);
}

}  // namespace game
