#pragma once

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"
#include "liveops/events/mini/mini_live_ops_analytics_controller.h"
#include "liveops/events/mini/mini_live_ops_progress_calculator.h"
#include "liveops/events/mini/mini_live_ops_rewards_controller.h"
#include "liveops/events/mini/mini_live_ops_runtime_data.h"
#include "liveops/framework/base_live_ops_processor.h"

namespace game {

class IMiniLiveOpsPresenter;
class MiniLiveOpsProgressListenerBuilder;
struct MiniLiveOpsDecorData;
struct MiniLiveOpsSettings;

// An event of two days in which one kind of action earns points. Each level pays at once; the final reward must be
// claimed.
class MiniLiveOpsProcessor final : public LiveOpsProcessor<MiniLiveOpsConfig, MiniLiveOpsData> {
public:
    MiniLiveOpsProcessor(const MiniLiveOpsConfig& config, LiveOpsContext& liveOps, MiniLiveOpsSettings& settings,
                         IConfigManager& configs, RewardProcessor& rewards, ICommandsProcessor& commands,
                         GameState& state, AnalyticsService& analytics, MiniLiveOpsProgressListenerBuilder& listeners,
                         engine::Lazy<IMiniLiveOpsPresenter> presenter);

    const MiniLiveOpsSettings& Settings;
    MiniLiveOpsProgressCalculator ProgressCalculator;
    MiniLiveOpsRewardsController RewardController;
    MiniLiveOpsAnalyticsController AnalyticsController;

    // Null until the event is launched, or loaded while it runs.
    const std::shared_ptr<MiniLiveOpsRuntimeData>& RuntimeData() const { return _runtime; }
    // Throws when the settings have no entry for this event.
    const MiniLiveOpsDecorData& Decor() const;

    void ClearData() override;
    void Init() override;
    void OnActivated() override { AnalyticsController.SendStartEvent(); }
    bool CountsWork() const override;
    bool CanBeShowedOnFinish() const override;
    void OnDeactivated() override;

private:
    void OnProgressUpdated(int points);
    void PayReachedLevels();

    const IConfigManager& _configs;
    RewardProcessor& _rewards;
    ICommandsProcessor& _commands;
    const MiniLiveOpsProgressListenerBuilder& _listeners;
    engine::Lazy<IMiniLiveOpsPresenter> _presenter;
    std::shared_ptr<MiniLiveOpsRuntimeData> _runtime;
    std::unique_ptr<MiniLiveOpsProgressListener> _listener;  // null for an unknown class, and after the end
};

}  // namespace game
