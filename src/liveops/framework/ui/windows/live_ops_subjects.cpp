#include "liveops/framework/ui/windows/live_ops_subjects.h"

#include <tuple>

#include "liveops/framework/base_live_ops_processor.h"
#include "save/constants.h"
#include "ui/sequence/game_action.h"

namespace game {

namespace {

bool HasTimeLeft(const BaseLiveOpsProcessor& liveOp) { return liveOp.IsRunning() && liveOp.GetRemainingTime() >= 1; }

// LastShow and WaitingLastShow count as one stage, because the window is requested just before the status changes.
auto NowOf(const BaseLiveOpsProcessor& liveOp) {
    using enum LiveOpsStatus;
    const BaseLiveOpsData& data = liveOp.Data();
    LiveOpsStatus status = data.Status == WaitingLastShow ? LastShow : data.Status;
    return std::tuple(data.LaunchesCount, status, !liveOp.IsPlayable() || HasTimeLeft(liveOp));
}

Haste HasteOf(const BaseLiveOpsProcessor& liveOp) {
    if (liveOp.Data().Status == LiveOpsStatus::LastChance) return Haste::Soon;
    if (!liveOp.IsPlayable()) return Haste::Pays;
    return liveOp.GetRemainingTime() < Constants::kSecondsPerDay ? Haste::Today : Haste::Whenever;
}

void RememberUntilSeen(GameAction& request, const BaseLiveOpsProcessor& liveOp, LiveOpsStatus stage) {
    request.Topic = liveOp.Id();
    liveOp.SetUntold(stage);
    request.OnSeen = [&liveOp, stage] {
        if (liveOp.Data().Untold == stage) liveOp.SetUntold(LiveOpsStatus::None);
    };
}

}  // namespace

Subject RunOf(const BaseLiveOpsProcessor& liveOp) {
    return [&liveOp, run = liveOp.Data().LaunchesCount] {
        if (!HasTimeLeft(liveOp) || liveOp.Data().LaunchesCount != run) return Presence::Gone;
        return liveOp.IsCurrentMapValid() ? Presence::Here : Presence::Elsewhere;
    };
}

Subject StageOf(const BaseLiveOpsProcessor& liveOp) {
    return [&liveOp, then = NowOf(liveOp)] {
        if (NowOf(liveOp) != then) return Presence::Gone;
        return liveOp.IsCurrentMapValid() ? Presence::Here : Presence::Elsewhere;
    };
}

void Announce(GameAction& request, const BaseLiveOpsProcessor& liveOp) {
    RememberUntilSeen(request, liveOp, liveOp.Data().Status);
    request.Subject = StageOf(liveOp);
    request.Haste = HasteOf(liveOp);
}

void AnnounceEnd(GameAction& request, const BaseLiveOpsProcessor& liveOp) {
    RememberUntilSeen(request, liveOp, LiveOpsStatus::Cooldown);
    request.Subject = [&liveOp, run = liveOp.Data().LaunchesCount] {
        if (liveOp.Data().LaunchesCount != run) return Presence::Gone;
        return liveOp.IsCurrentMapValid() ? Presence::Here : Presence::Elsewhere;
    };
    request.Haste = Haste::Whenever;
}

}  // namespace game
