/*
 * Holds the bound values of the undo button, computed from the merge service and the clock.
 */
#pragma once

#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IMergeService;
class ITimeService;
class IUiManager;

// The undo button with its countdown. It opens a window that does the undoing.
class MergeCancelViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<bool> CanCancelMerge{this};
    engine::Property<engine::TimeSpan> MergeCancelTimer{this};
    // Share of the time that was left at the last state change, or 0 if none was left then.
    engine::Property<float> TimeLeftNormalized{this};

    void Construct(IMergeService& merges, ITimeService& time, IUiManager& windows);
    engine::Task<> CancelMerge();

    BOUND(CanCancelMerge, MergeCancelTimer, TimeLeftNormalized, CancelMerge)
    RECORD_FROM(ViewModelBehaviour, MergeCancelViewModel)

private:
    void OnUpdate() override;
    void UpdateState();
    engine::TimeSpan TimeLeft() const;

    // The pointers are null until Construct, which has to run before the first update.
    IMergeService* _merges = nullptr;
    const ITimeService* _time = nullptr;
    IUiManager* _windows = nullptr;
    // Seconds left at the last state change, the divisor for TimeLeftNormalized.
    double _totalSeconds = 0;
};

}  // namespace game
