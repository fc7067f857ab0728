#include "liveops/events/mini/mini_live_ops_processor.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/mini/commands/mini_live_ops_commands.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"
#include "liveops/events/mini/listeners/mini_live_ops_progress_listener_builder.h"
#include "liveops/events/mini/mini_live_ops_settings.h"

namespace game {

using namespace engine;

MiniLiveOpsProcessor::MiniLiveOpsProcessor(const MiniLiveOpsConfig& config, LiveOpsContext& liveOps,
                                           MiniLiveOpsSettings& settings, IConfigManager& configs,
                                           RewardProcessor& rewards, ICommandsProcessor& commands, GameState& state,
                                           AnalyticsService& analytics, MiniLiveOpsProgressListenerBuilder& listeners,
                                           Lazy<IMiniLiveOpsPresenter> presenter)
    : LiveOpsProcessor(config, liveOps),
      Settings(settings),
      ProgressCalculator(commands, liveOps.MapLevels),
      RewardController(commands, state),
      AnalyticsController(*this, analytics),
      _configs(configs),
      _rewards(rewards),
      _commands(commands),
      _listeners(listeners),
      _presenter(presenter) {
    RewardController.OnGetReward.Add([this](int level) { AnalyticsController.SendGetRewardsEvent({&level, 1}); });
    RewardController.OnGetRewards.Add([this](const auto& levels) { AnalyticsController.SendGetRewardsEvent(levels); });
    RewardController.OnGetFinalReward.Add([this] { AnalyticsController.SendGetFinalRewardEvent(); });
    ProgressCalculator.OnProgressUpdated.Add([this](int points) { OnProgressUpdated(points); });
    ProgressCalculator.OnLevelUpdated.Add([this] { PayReachedLevels(); });
}

const MiniLiveOpsDecorData& MiniLiveOpsProcessor::Decor() const {
    if (const MiniLiveOpsDecorData* decor = Settings.DecorData.Find(Config().DecorationId)) return *decor;
    throw std::out_of_range(Format("MiniLiveOpsSettings has no DecorData '{0}' for {1}", Config().DecorationId, Id()));
}

void MiniLiveOpsProcessor::ClearData() {
    LiveOpsProcessor::ClearData();
    _commands.Execute(ClearMiniLiveOpsDataCommand{&Data()}).Forget();
}

void MiniLiveOpsProcessor::Init() {
    _runtime = std::make_shared<MiniLiveOpsRuntimeData>(Config(), Data(), _configs, _rewards);
    ProgressCalculator.Init(*_runtime);
    RewardController.Init(*_runtime);
    // An event that is loaded only for its closing window has ended, so nothing would stop its listener.
    _listener = IsRunning() ? _listeners.TryBuildInstance(Config().ProgressListenerClass) : nullptr;
    if (_listener) _listener->Init(Config(), ProgressCalculator);
}

bool MiniLiveOpsProcessor::CountsWork() const {
    return MiniLiveOpsProgressListenerBuilder::CountsWork(Config().ProgressListenerClass);
}

bool MiniLiveOpsProcessor::CanBeShowedOnFinish() const {
    return (Data().Status == LiveOpsStatus::LastShow && _runtime->HasNonCollectedRewards()) ||
           _runtime->FinalRewardStatus() == MiniLiveOpsRewardStatusType::Reached;
}

void MiniLiveOpsProcessor::OnDeactivated() {
    if (_listener) _listener->Dispose();
    PayReachedLevels();
    AnalyticsController.SendStopEvent();
}

void MiniLiveOpsProcessor::OnProgressUpdated(int points) {
    AnalyticsController.SendProgressUpdatedEvent(points);
    if (points > 0) _presenter->ShowPoints(*this, points);
}

void MiniLiveOpsProcessor::PayReachedLevels() {
    if (RewardReceivingResult paid = RewardController.TryGetAllReachedRewards())
        _presenter->ShowLevelRewards(*this, std::move(*paid));
}

}  // namespace game
