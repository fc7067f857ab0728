#pragma once

#include <deque>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/machine/live_ops_steps.h"

namespace game {

class AnalyticsService;
class GameState;
class IEventRouter;
class LiveOpsCalendar;
class LiveOpsKinds;
class UiWindowBase;
struct LiveOpsConfig;

// The status machine: it holds a processor for every saved record, and walks them in passes. LiveOpsSteps has the
// rules.
class LiveOpsesService final : public ILiveOpsesService, public engine::Tracked {
public:
    LiveOpsesService(LiveOpsCalendar& calendar, LiveOpsKinds& kinds, LiveOpsSteps& steps, ILiveOpsWindows& windows,
                     LiveOpsDataProvider& section, ITimeService& time, ICommandsProcessor& commands,
                     IEventRouter& events, AnalyticsService& analytics, GameState& state);
    ~LiveOpsesService() override;

    // Restores the saved live ops.
    void Initialize();
    void ProcessMapLoaded(bool isRestart);
    // Call this when the player comes back: it counts all that was finished meanwhile, before an event that counts it
    // can end.
    void CatchUp() { CountWork(engine::Ref(*this)).Forget(); }
    // For testers: runs it, with all that is bound to it, until the given time, whatever the schedules say. Other live
    // ops of its group end. Does nothing if it was never activated.
    void ActivateInternal(std::string_view id, engine::DateTime expiration);

    void Activate(std::string_view id) override;
    void Process(LiveOpsProcessMode mode) override;
    void MarkDeactivated(std::string_view id) override;
    void Complete(std::string_view id) override;
    void MarkShouldPlayLastChance(std::string_view id) override;
    void SetUntold(std::string_view id, LiveOpsStatus stage) override;
    BaseLiveOpsProcessor* GetActiveProcessor(LiveOpsType type) const override;

private:
    static engine::Task<> CountWork(engine::Ref<LiveOpsesService> self);
    BaseLiveOpsProcessor* FindProcessor(std::string_view id) const override;
    std::vector<std::shared_ptr<BaseLiveOpsData>>& Records() const { return _section.Data->LiveOpsesData; }

    bool TryRestore(const std::shared_ptr<BaseLiveOpsData>& record);
    void ReportDuplicate(const BaseLiveOpsData& record);
    bool HasRecord(std::string_view id) const;
    // Null when the record belongs to another kind of live op. Throws when the config refers to records that don't
    // exist.
    BaseLiveOpsProcessor* InitProcessor(const LiveOpsConfig& config, std::shared_ptr<BaseLiveOpsData> record);
    // Removes the processor of a live op that failed to start. Its record stays, in case a later start succeeds.
    void LetRest(const LiveOpsConfig& config);
    void EndOthersOfGroup(const BaseLiveOpsProcessor& liveOp);
    bool IsGroupTagTaken(const LiveOpsConfig& config) const;
    bool IsCompleted(std::string_view id) const;

    void RunPass(LiveOpsProcessMode mode);
    bool WalkRecords(LiveOpsProcessMode mode);
    bool Visit(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode);
    bool TryStep(BaseLiveOpsProcessor& liveOp, LiveOpsProcessMode mode);
    bool AwaitsWork(const BaseLiveOpsProcessor& liveOp) const;
    void OnWindowClosed(const UiWindowBase& window);

    const LiveOpsCalendar& _calendar;
    const LiveOpsKinds& _kinds;
    LiveOpsSteps& _steps;
    ILiveOpsWindows& _windows;
    LiveOpsDataProvider& _section;
    const ITimeService& _time;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    AnalyticsService& _analytics;
    GameState& _state;

    LiveOpsProcessors _processors;  // by id; includes finished ones
    std::deque<LiveOpsProcessMode> _processQueue;
    int _catchUps = 0;  // how many catch-ups are running: a travel right after the start adds a second one
    DisposableCollection _subscriptions;
};

}  // namespace game
