/*
 * Drives the undo button. An event of the merge service switches it on or off, and each update
 * refreshes the countdown while an undo is possible. A press undoes nothing yet: it opens the
 * confirmation window with the data of the merge.
 */
#include "board/undo/ui/merge_cancel_view_model.h"

#include "board/merging/i_merge_service.h"
#include "board/undo/merge_data.h"
#include "board/undo/ui/cancel_merge_confirm_view_model.h"
#include "engine/scene/define_component.h"
#include "simulation/time/i_time_service.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::MergeCancelViewModel)

namespace game {

using namespace engine;

void MergeCancelViewModel::Construct(IMergeService& merges, ITimeService& time, IUiManager& windows) {
    _merges = &merges;
    _time = &time;
    _windows = &windows;
    merges.CancelStateChanged.Add(*this, [this] { UpdateState(); });
}

void MergeCancelViewModel::UpdateState() {
    // The time left at this change counts as the full bar. If 10 seconds are left here and 4
    // later, OnUpdate shows 4 / 10 = 0.4.
    _totalSeconds = TimeLeft().TotalSeconds();
    CanCancelMerge.SetAndNotify(_merges->CanCancelMerge());
}

void MergeCancelViewModel::OnUpdate() {
    if (!_merges->CanCancelMerge()) return;
    MergeCancelTimer = TimeLeft();
    TimeLeftNormalized = _totalSeconds > 0 ? static_cast<float>(TimeLeft().TotalSeconds() / _totalSeconds) : 0;
}

TimeSpan MergeCancelViewModel::TimeLeft() const { return _merges->CancelTimer() - _time->CurrentLocal(); }

Task<> MergeCancelViewModel::CancelMerge() {
    if (!_merges->CanCancelMerge()) co_return;
    // A copy, because the record behind the pointer may be gone by the time the window has opened.
    MergeData merge = *_merges->MergeData();
    Ref<CancelMergeConfirmViewModel> window = co_await _windows->ShowInstanceAsync<CancelMergeConfirmViewModel>();
    window->SetData(merge.BaseID, merge.MergedID, merge.BaseCount, merge.MergedCount);
}

}  // namespace game
