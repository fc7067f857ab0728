#include "liveops/framework/ui/windows/live_ops_subjects.h"

#include <tuple>

#include "liveops/framework/base_live_ops_processor.h"

namespace game {

namespace {

bool HasTimeLeft(const BaseLiveOpsProcessor& liveOp) { return liveOp.IsRunning() && liveOp.GetRemainingTime() >= 1; }

// Its closing window is asked for just before it is awaited.
auto NowOf(const BaseLiveOpsProcessor& liveOp) {
    using enum LiveOpsStatus;
    const BaseLiveOpsData& data = liveOp.Data();
    LiveOpsStatus status = data.Status == WaitingLastShow ? LastShow : data.Status;
    return std::tuple(data.LaunchesCount, status, !liveOp.IsPlayable() || HasTimeLeft(liveOp));
}

}  // namespace

Subject RunOf(const BaseLiveOpsProcessor& liveOp) {
    return [&liveOp, run = liveOp.Data().LaunchesCount] {
        if (!HasTimeLeft(liveOp) || liveOp.Data().LaunchesCount != run) return Presence::Gone;
        return liveOp.IsCurrentMapValid() ? Presence::Here : Presence::Elsewhere;
    };
}

Subject StageOf(const BaseLiveOpsProcessor& liveOp) {
    return [&liveOp, then = NowOf(liveOp)] { return NowOf(liveOp) == then ? Presence::Here : Presence::Gone; };
}

}  // namespace game
