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

    // Brings the saved live ops back.
    void Initialize();
    void ProcessMapLoaded(bool isRestart);
    // The player is back: all that was finished meanwhile is counted before an event ends that counts it.
    void CatchUp() { CountWork(engine::Ref(*this)).Forget(); }
    // For testers: from now until then it runs, with what is bound to it, whatever their schedules say. Another of its
    // group ends for it. Does nothing before it has been activated.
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
    // Null for the record of another kind. Throws for an event that lacks some of its own config.
    BaseLiveOpsProcessor* InitProcessor(const LiveOpsConfig& config, std::shared_ptr<BaseLiveOpsData> record);
    // Until a later start finds its config whole. What was saved of it stays.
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

    LiveOpsProcessors _processors;  // finished ones stay
    std::deque<LiveOpsProcessMode> _processQueue;
    int _catchUps = 0;  // several, as at a start that a travel follows at once
    DisposableCollection _subscriptions;
};

}  // namespace game
