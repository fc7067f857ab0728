#pragma once

#include <functional>
#include <optional>

#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace game {

class IViewModelWithProgress {
public:
    virtual int TargetProgress() const = 0;  // the value at which the bar is full
    virtual void SetTargetProgress(int value) = 0;
    virtual int CurrentProgress() const = 0;
    virtual void SetCurrentProgress(int value) = 0;

protected:
    ~IViewModelWithProgress() = default;
};

class IViewModelWithRecord {
public:
    virtual int Record() const = 0;
    virtual void SetRecord(int value) = 0;

protected:
    ~IViewModelWithRecord() = default;
};

// Counts a bar or a record up to its new value, from wherever the last call has left it. It stands on or below the
// object of its view model.
class ProgressAnimator final : public engine::Component {
public:
    // When a new level is reached, the old bar fills first.
    void AnimateProgress(IViewModelWithProgress& bar, int newLevel, int newProgress, int newMaximum);
    // For callers who know whether a level is reached ("overflow"). Then the bar starts again from 0, or, without
    // resetToZero, from the old maximum.
    void AnimateProgress(IViewModelWithProgress& bar, int newProgress, int maximum, bool overflow, bool resetToZero,
                         std::function<void()> onComplete = {});
    void AnimateRecord(IViewModelWithRecord& counter, int newRecord, std::function<void()> onComplete = {});

    RECORD_FROM(engine::Component, ProgressAnimator, _fillTime, _valueCurve)

private:
    // Counts in this share of the fill time.
    engine::Tween Count(IViewModelWithProgress& bar, int from, int to, float share) const;
    engine::Tween Eased(const engine::Tween& count) const;

    float _fillTime = 0.6f;
    std::optional<engine::Curve> _valueCurve;  // without a curve it counts evenly

    int _currentLevel = 0;
    engine::Tween _progressTween;
    engine::Tween _recordTween;
};

}  // namespace game
