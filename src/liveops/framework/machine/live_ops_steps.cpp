/*
 * Decides, for one live op at a time, whether it can leave its present status, and carries out
 * what belongs to the change. Step chooses a method by the saved status; each method either
 * returns false and leaves the status alone, or sets the next one and returns true. The state
 * lives in the live op's data, where ExpirationTime means the end of the run, of the last chance
 * or of the cooldown, depending on the status. ActivateableUtils supplies these times for runs and
 * cooldowns. Callers repeat Step until nothing changes.
 */
#include "liveops/framework/machine/live_ops_steps.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/framework/machine/i_live_ops_windows.h"
#include "liveops/framework/machine/status_commands.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

namespace {

// An empty group means that the live op competes with no one.
bool IsGroupTaken(const BaseLiveOpsProcessor& liveOp, const LiveOpsProcessors& all) {
    const std::string& group = liveOp.Config().LiveOpsGroup;
    return !group.empty() && std::ranges::any_of(all, [&group](const auto& other) {
        return other.second->IsRunning() && other.second->Config().LiveOpsGroup == group;
    });
}

// Whether another running live op has brought it along: it ends only after that one.
bool IsCarried(const BaseLiveOpsProcessor& liveOp, const LiveOpsProcessors& all) {
    return std::ranges::any_of(all, [&liveOp](const auto& other) {
        return other.second->IsRunning() && std::ranges::count(other.second->Config().BindedActivatables, liveOp.Id());
    });
}

// -1 means no limit. With a limit of 3, the count reaches 3 when the third run launches, so this
// is already true during that run and makes its end the final one.
bool ReadyToFinish(const BaseLiveOpsProcessor& liveOp) {
    int mostLaunches = liveOp.Config().MaxRepeatCount;
    return liveOp.Data().IsDeactivated || (mostLaunches != -1 && liveOp.Data().LaunchesCount >= mostLaunches);
}

// These three kinds have no closing window, and would wait for it for ever.
bool HasClosingWindow(const BaseLiveOpsProcessor& liveOp) {
    LiveOpsType type = liveOp.Config().Type;
    return type != LiveOpsType::Lottery && type != LiveOpsType::Islands && type != LiveOpsType::ParkHealing;
}

}  // namespace

bool LiveOpsSteps::Step(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode, const LiveOpsProcessors& all) {
    using enum LiveOpsStatus;
    switch (liveOp.Data().Status) {
        // While the group is taken, the live op keeps its status and asks again in a later walk.
        case AwaitingStart: return !IsGroupTaken(liveOp, all) && StepAwaitingStart(liveOp, mode);
        case AwaitingIsland: return !IsGroupTaken(liveOp, all) && liveOp.IsCurrentMapValid() && LaunchOrRest(liveOp);
        case Active: return StepActive(liveOp, mode);
        case LastChance: return StepLastChance(liveOp);
        case Rewards: return StepRewards(liveOp, all);
        case LastShow: return StepLastShow(liveOp);
        case WaitingLastShow: return StepWaitingLastShow(liveOp, mode);
        case Cooldown: return StepCooldown(liveOp);
        case Finished: return StepFinished(liveOp);
        // A step doesn't leave AwaitingTrigger; TryLaunchAwaitingTrigger and RunUntil launch from
        // it.
        case AwaitingTrigger:
        case None: break;
    }
    return false;
}

bool LiveOpsSteps::TryLaunchAwaitingTrigger(BaseLiveOpsProcessor& liveOp) {
    BaseLiveOpsData& data = liveOp.Data();
    if (data.Status != LiveOpsStatus::AwaitingTrigger) return false;
    // The least date stands for a first launch that hasn't happened.
    if (data.FirstLaunchTime == DateTime::Least()) data.FirstLaunchTime = _time.Current();
    // Asked before the launch, which raises LaunchesCount. With a limit of 2 and one launch behind
    // it, the live op goes on now, though after the launch the same question would give the
    // opposite answer.
    bool goesOn = !ReadyToFinish(liveOp);
    LaunchOrRest(liveOp);
    return goesOn;
}

// Ignores the schedule, the group and the limit of launches; the caller has to end rivals in the
// group first, as ActivateInternal does.
void LiveOpsSteps::RunUntil(BaseLiveOpsProcessor& liveOp, DateTime expiration) {
    BaseLiveOpsData& data = liveOp.Data();
    if (liveOp.IsRunning()) {
        data.ExpirationTime = expiration;
        // An extended run may have its last chance and its finish reminder again.
        data.LastChanceUsed = data.FinishReminderShowed = false;
        SetStatus(liveOp, LiveOpsStatus::Active);
        return;
    }
    DateTime now = _time.Current();
    if (data.LaunchesCount == 0) data.FirstLaunchTime = now;
    liveOp.ClearData();
    Launch(liveOp, expiration, now);
}

bool LiveOpsSteps::SetStatus(BaseLiveOpsProcessor& liveOp, LiveOpsStatus status) {
    // The command's task isn't awaited, so callers don't learn of a failure in it.
    _commands.Execute(SetLiveOpsStatusCommand{liveOp.SharedData(), status}).Forget();
    return true;
}

void LiveOpsSteps::TellAgain(BaseLiveOpsProcessor& liveOp) {
    const LiveOpsStatus stage = liveOp.Data().Status;
    // A stage marked as untold is dropped silently once the live op has moved past it.
    if (stage != liveOp.Data().Untold || !liveOp.IsCurrentMapValid()) return;
    if (stage == LiveOpsStatus::Active) _windows.ShowOnce(liveOp);
    if (stage == LiveOpsStatus::LastChance) liveOp.OnLastChanceStarted();
    if (stage == LiveOpsStatus::Cooldown) liveOp.SayFarewell();
}

// With ShowOnRestart, a live op starts only in the pass of a game start. If the player is on the
// wrong map then, AwaitingIsland remembers that the start was granted, and a valid map is enough
// from there on.
bool LiveOpsSteps::StepAwaitingStart(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode) {
    bool onlyAtRestart = liveOp.HasParam(LiveOpsParams::ShowOnRestart);
    if (onlyAtRestart && mode != LiveOpsProcessMode::Restart) return false;
    if (liveOp.IsCurrentMapValid()) return LaunchOrRest(liveOp);
    if (!onlyAtRestart) return false;
    liveOp.ClearData();
    return SetStatus(liveOp, LiveOpsStatus::AwaitingIsland);
}

bool LiveOpsSteps::StepActive(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode) {
    if (!IsExpired(liveOp)) {
        // Any mode but Default means that a map has just been loaded.
        bool hasArrived = mode != LiveOpsProcessMode::Default && liveOp.IsCurrentMapValid();
        if (hasArrived && liveOp.HasParam(LiveOpsParams::ShowOnEveryStart)) _windows.ShowOnce(liveOp);
        return false;
    }
    BaseLiveOpsData& data = liveOp.Data();
    // Without a last chance to give, the run goes straight to Rewards, on whatever map the player
    // is.
    if (!liveOp.HasParam(LiveOpsParams::NeedLastChance) || data.LastChanceUsed || !liveOp.ShouldPlayLastChance())
        return SetStatus(liveOp, LiveOpsStatus::Rewards);

    // The last chance begins only when the player can use it.
    if (!liveOp.IsCurrentMapValid()) return false;
    data.ExpirationTime = _time.Current() + TimeSpan::FromSeconds(liveOp.Config().LastChanceDuration);
    // Keeps a run from getting a second last chance; only RunUntil clears it here.
    data.LastChanceUsed = true;
    SetStatus(liveOp, LiveOpsStatus::LastChance);
    liveOp.OnLastChanceStarted();
    return true;
}

bool LiveOpsSteps::StepLastChance(BaseLiveOpsProcessor& liveOp) {
    // A last chance that runs out elsewhere stays open until the player is back on a valid map.
    if (!liveOp.IsCurrentMapValid() || !IsExpired(liveOp)) return false;
    liveOp.OnLastChanceFinished();
    return SetStatus(liveOp, LiveOpsStatus::Rewards);
}

// Ends a run in one of two ways: through a closing window, or directly into Finished or Cooldown.
// Either way Deactivate is called here, so the later LastShow steps must not call it again.
bool LiveOpsSteps::StepRewards(BaseLiveOpsProcessor& liveOp, const LiveOpsProcessors& all) {
    if (!liveOp.CanBeCompleted() || IsCarried(liveOp, all)) return false;
    if (liveOp.HasParam(LiveOpsParams::ShowOnFinish) && HasClosingWindow(liveOp) && liveOp.CanBeShowedOnFinish()) {
        SetStatus(liveOp, LiveOpsStatus::LastShow);
        Deactivate(liveOp);
        return true;
    }
    // An open window holds the live op back; LiveOpsesService starts another pass when that window
    // closes.
    if (_windows.IsCurrentWindowOpened(liveOp.Id())) return false;
    // Settled before Deactivate, so nothing that OnDeactivated does to the data can change the
    // choice.
    bool isLastRun = ReadyToFinish(liveOp);
    Deactivate(liveOp);
    return isLastRun ? SetStatus(liveOp, LiveOpsStatus::Finished) : Rest(liveOp, _time.Current());
}

bool LiveOpsSteps::StepLastShow(BaseLiveOpsProcessor& liveOp) {
    if (!HasClosingWindow(liveOp)) return FinishOrRest(liveOp);
    if (!liveOp.IsCurrentMapValid()) return false;
    // With nothing left to say and no window open, the closing window is skipped. If a window is
    // open, the live op still goes on to wait for it.
    if (!liveOp.HasLastWords() && !_windows.IsCurrentWindowOpened(liveOp.Id())) return FinishOrRest(liveOp);
    _windows.ShowClosingWindow(liveOp);
    return SetStatus(liveOp, LiveOpsStatus::WaitingLastShow);
}

bool LiveOpsSteps::StepWaitingLastShow(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode) {
    // Comes before the test of the mode, so a window that is still awaited isn't asked for twice.
    if (_windows.AwaitsClosingWindow(liveOp.Id())) return false;
    // The game was closed before the player had closed the window.
    if (mode == LiveOpsProcessMode::Restart) return SetStatus(liveOp, LiveOpsStatus::LastShow);
    return FinishOrRest(liveOp);
}

bool LiveOpsSteps::StepCooldown(BaseLiveOpsProcessor& liveOp) {
    using enum LiveOpsStatus;
    return IsExpired(liveOp) && SetStatus(liveOp, liveOp.Config().RepeatingByTrigger ? AwaitingTrigger : AwaitingStart);
}

bool LiveOpsSteps::StepFinished(const BaseLiveOpsProcessor& liveOp) {
    std::vector<std::string>& completed = _section.Data->CompletedLiveOpses;
    if (std::ranges::count(completed, liveOp.Id()) == 0) completed.push_back(liveOp.Id());
    // No status has changed, so the walks can come to rest. The id recorded here is what lets
    // RunPass remove the record.
    return false;
}

// Checks the limit first and the schedule second, so a live op that has used up its launches
// finishes instead of resting once more.
bool LiveOpsSteps::LaunchOrRest(BaseLiveOpsProcessor& liveOp) {
    if (ReadyToFinish(liveOp)) return SetStatus(liveOp, LiveOpsStatus::Finished);
    BaseLiveOpsData& data = liveOp.Data();
    DateTime now = _time.Current();
    // For cycles counted from the first launch, this makes now the start of a cycle, so the first
    // launch isn't refused for falling into a rest.
    if (data.LaunchesCount == 0) data.FirstLaunchTime = now;
    auto [canLaunch, expiration] = ActivateableUtils::CanLaunchNow(liveOp.Config(), data.FirstLaunchTime, now);
    if (!canLaunch) return Rest(liveOp, now);
    // On its way to AwaitingIsland the data was cleared already.
    if (data.Status != LiveOpsStatus::AwaitingIsland) liveOp.ClearData();
    Launch(liveOp, expiration, now);
    return true;
}

void LiveOpsSteps::Launch(BaseLiveOpsProcessor& liveOp, DateTime expiration, DateTime now) {
    BaseLiveOpsData& data = liveOp.Data();
    data.ExpirationTime = expiration;
    ++data.LaunchesCount;
    // The start of the cycle, not the present moment: a launch 70 seconds into a cycle is dated to
    // its beginning.
    data.CurrentLaunchTime = ActivateableUtils::GetLaunchDate(liveOp.Config(), data.FirstLaunchTime, now);
    SetStatus(liveOp, LiveOpsStatus::Active);
    // Comes before OnActivated and the event, so those who react to the launch find the live op
    // initialized.
    liveOp.Init();
    liveOp.OnActivated();
    _events.Trigger<LiveOpsActivatedEvent>(liveOp.Id());
    if (liveOp.IsCurrentMapValid()) _windows.ShowAtLaunch(liveOp);
}

void LiveOpsSteps::Deactivate(BaseLiveOpsProcessor& liveOp) {
    _events.Trigger<LiveOpsDeactivatedEvent>(liveOp.Id());
    // A failure must not stop the change of status: it would be repeated for ever, and no other event of the group
    // could start.
    Guarded(liveOp.Id(), [&liveOp] { liveOp.OnDeactivated(); });
}

bool LiveOpsSteps::FinishOrRest(BaseLiveOpsProcessor& liveOp) {
    return ReadyToFinish(liveOp) ? SetStatus(liveOp, LiveOpsStatus::Finished) : Rest(liveOp, _time.Current());
}

bool LiveOpsSteps::Rest(BaseLiveOpsProcessor& liveOp, DateTime now) {
    BaseLiveOpsData& data = liveOp.Data();
    // The old ExpirationTime, the end of the last run, goes in as the last deactivation and is
    // then overwritten with the end of the rest.
    data.ExpirationTime =
        ActivateableUtils::GetRealCooldownTime(liveOp.Config(), data.FirstLaunchTime, data.ExpirationTime, now);
    return SetStatus(liveOp, LiveOpsStatus::Cooldown);
}

bool LiveOpsSteps::IsExpired(const BaseLiveOpsProcessor& liveOp) const {
    // The exact moment of expiration counts as expired, just as CanLaunchNow treats the end of a
    // run as outside it.
    return _time.Current() >= liveOp.Data().ExpirationTime;
}

}  // namespace game
