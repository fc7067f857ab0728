#include "liveops/events/sand/lottery_processor.h"

#include <algorithm>
#include <string>

#include "economy/commands/currency_commands.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/sand/commands/lottery_commands.h"
#include "liveops/events/sand/i_lottery_presenter.h"
#include "save/config/i_config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void LotteryProcessor::Build() {
    _schedule = LotterySchedule(_game.Configs.Get<LotteryProgressConfig>());
    _wheels = LotteryWheels(Config(), _game.Configs);
    if (Data().WheelLevel < _wheels.Count()) return;
    LogError(
        Format("{0} was at wheel {1} of {2}, and turns to the last", Id(), Data().WheelLevel + 1, _wheels.Count()));
    Data().WheelLevel = _wheels.Count() - 1;
    Data().RemovedElementsIndices.clear();
}

void LotteryProcessor::ClearCustomData() {
    LotteryData& data = Data();
    data.CurrentLevel = data.TotalSpinCounter = data.CurrentRewardIndex = data.CurrentProgress = data.WheelLevel = 0;
    data.RemovedElementsIndices.clear();
}

void LotteryProcessor::Init() {
    InitLiveOps();
    ResetOverrideExcludedIndices();
    _listeners.Dispose();
    _game.Router.Get<SourceUsedEvent>()
        .Subscribe([this](const EntityPtr& source) { OnSourceUsed(source); })
        .AddTo(_listeners);
}

void LotteryProcessor::OnActivated() {
    _game.Wallet.SetCurrency(EventCurrencyID(), Config().TokensCountOnStart);
    _game.Commands.Execute(StartLotteryTutorialCommand{}).Forget();
    SendAction("start", GetRemainingTime(), Data().TotalSpinCounter);
}

void LotteryProcessor::OnDeactivated() {
    _listeners.Dispose();
    FinishLiveOps();
    SendAction("end", 0, Data().TotalSpinCounter);
}

void LotteryProcessor::OnSourceUsed(const EntityPtr& source) {
    const int energy = EnergySpentOn(*source);
    if (energy == 0) return;
    AddProgress(energy);
    _presenter->ShowPoints(source, energy);
}

// If the energy is enough for several tickets, all of them cost as much as the first.
void LotteryProcessor::AddProgress(int energy) {
    LotteryData& data = Data();
    data.CurrentProgress += energy;
    const int required = RequiredEnergy();
    const int earned = required > 0 ? data.CurrentProgress / required : 0;
    if (earned > 0) {
        data.CurrentProgress %= required;
        data.CurrentLevel += earned;
        CurrencyEventData reason{true, EventCurrencyID(), "lo_lottery", "lottery_refill"};
        _game.Commands.Execute(AddCurrencyCommand{earned, EventCurrencyID(), reason}).Forget();
    }
    ProgressUpdated(earned > 0);
}

int LotteryProcessor::TicketsCount() const { return _game.Wallet.GetCurrencyAmount(Constants::kLotteryTickets); }

const LotteryWheels::Segments& LotteryProcessor::GetCurrentLotteryRewards() const {
    return _wheels.SegmentsOf(Data().WheelLevel, _mapLevel.Data->Level);
}

int LotteryProcessor::SpinsLeft() const {
    const auto next = _schedule.NextMainReward(Data().TotalSpinCounter);
    return next ? next->Spin - Data().TotalSpinCounter : 0;
}

void LotteryProcessor::SendAction(std::string_view action, int secondsLeft, int spins,
                                  const std::optional<AnalyticsService::LotterySpin>& spin) {
    _game.Analytics.SendLotteryEvent(action, secondsLeft, TicketsCount(), spins, Data().CurrentLaunchTime,
                                     GetWheelVisualIndex(), spin);
}

void LotteryProcessor::OpenWindow() { _presenter->OpenWindow(Id()); }

}  // namespace game
