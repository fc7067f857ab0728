#pragma once

#include <memory>
#include <string>

#include "engine/collections/ordered_map.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/sections/live_ops_data.h"

namespace game {

class ICommandsProcessor;
class IEventProvider;
class ITimeService;
class ILiveOpsWindows;

using LiveOpsProcessors = engine::OrderedMap<std::string, std::unique_ptr<BaseLiveOpsProcessor>>;

// The rules by which one live op goes from status to status:
//
//     AwaitingStart → Active → (LastChance) → Rewards → (LastShow → WaitingLastShow) → Cooldown → AwaitingStart …
class LiveOpsSteps {
public:
    LiveOpsSteps(LiveOpsDataProvider& section, ILiveOpsWindows& windows, ITimeService& time,
                 ICommandsProcessor& commands, IEventProvider& events)
        : _section(section), _windows(windows), _time(time), _commands(commands), _events(events) {}

    // Takes at most one step. Returns whether the status has changed.
    bool Step(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode, const LiveOpsProcessors& all);
    // Call this when the triggers have fired again. Returns whether the live op was waiting for that, and goes on.
    bool TryLaunchAwaitingTrigger(BaseLiveOpsProcessor& liveOp);
    // Starts a new run, or extends the one that is under way.
    void RunUntil(BaseLiveOpsProcessor& liveOp, engine::DateTime expiration);
    // At a start or a travel, tells the player about a stage that he hasn't been told about yet.
    void TellAgain(BaseLiveOpsProcessor& liveOp);
    // Always returns true, so that a step can return the call.
    bool SetStatus(BaseLiveOpsProcessor& liveOp, LiveOpsStatus status);

private:
    bool StepAwaitingStart(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode);
    bool StepActive(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode);
    bool StepLastChance(BaseLiveOpsProcessor& liveOp);
    bool StepRewards(BaseLiveOpsProcessor& liveOp, const LiveOpsProcessors& all);
    bool StepLastShow(BaseLiveOpsProcessor& liveOp);
    bool StepWaitingLastShow(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode);
    bool StepCooldown(BaseLiveOpsProcessor& liveOp);
    bool StepFinished(const BaseLiveOpsProcessor& liveOp);

    bool LaunchOrRest(BaseLiveOpsProcessor& liveOp);
    void Launch(BaseLiveOpsProcessor& liveOp, engine::DateTime expiration, engine::DateTime now);
    void Deactivate(BaseLiveOpsProcessor& liveOp);
    bool FinishOrRest(BaseLiveOpsProcessor& liveOp);
    bool Rest(BaseLiveOpsProcessor& liveOp, engine::DateTime now);
    bool IsExpired(const BaseLiveOpsProcessor& liveOp) const;

    LiveOpsDataProvider& _section;
    ILiveOpsWindows& _windows;
    const ITimeService& _time;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
};

}  // namespace game
