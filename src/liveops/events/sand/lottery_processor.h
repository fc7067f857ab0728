#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/main/base_main_live_ops_processor.h"
#include "liveops/events/sand/lottery_schedule.h"
#include "liveops/events/sand/lottery_wheels.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class ILotteryPresenter;
class MapLevelDataProvider;
struct LiveOpsContext;
struct MainLiveOpsContext;
struct RewardObject;

// The shell wheel: spent energy earns tickets, and each ticket spins the wheel once. What it wins is taken off the
// wheel; an empty wheel gives way to the next.
class LotteryProcessor final : public LiveOpsProcessor<LotteryConfig, LotteryData, BaseMainLiveOpsProcessor>,
                               public ISandLessons {
public:
    struct SpinInfo {
        const LotteryRewardsConfig* RewardConfig = nullptr;
        int RewardIndex = 0;
        int PrevRewardIndex = 0;   // where the wheel stood before
        std::string MainRewardID;  // empty unless the spin has brought one
    };

    LotteryProcessor(const LotteryConfig& config, LiveOpsContext& liveOps, MainLiveOpsContext& game,
                     MapLevelDataProvider& mapLevel, engine::Lazy<ILotteryPresenter> presenter)
        : LiveOpsProcessor(config, liveOps, game), _mapLevel(mapLevel), _presenter(presenter) {}
    ~LotteryProcessor() override { _listeners.Dispose(); }

    // The argument tells whether a ticket was earned.
    engine::Event<bool> ProgressUpdated;

    int TicketsCount() const;
    int RequiredEnergy() const { return _schedule.StepAt(Data().CurrentLevel).RequiredEnergy; }
    void AddProgress(int energy);

    // The segments of the wheel, for the player's present level.
    const LotteryWheels::Segments& GetCurrentLotteryRewards() const;
    int GetWheelVisualIndex() const { return _wheels.VisualIndexOf(Data().WheelLevel); }
    int WheelsCount() const { return _wheels.Count(); }
    bool IsOnLastWheel() const { return Data().WheelLevel + 1 >= _wheels.Count(); }
    // Until the next main reward.
    int SpinsLeft() const;

    // ---- the spin (lottery_spin.cpp)
    // Pays a ticket and grants what it wins, all before it returns. None without a ticket.
    std::optional<SpinInfo> TryUse();
    void OverrideExcludedIndices(std::vector<int> indices) override { _excludedIndices = std::move(indices); }
    void ResetOverrideExcludedIndices() override { _excludedIndices.clear(); }
    std::vector<int> RareRewards() const override;
    // The indices at which the next spin can't stop.
    const std::vector<int>& ExcludedIndices() const {
        return _excludedIndices.empty() ? Data().RemovedElementsIndices : _excludedIndices;
    }
    // The items won while the window is open; null when there are none.
    std::shared_ptr<game::RewardObject> RewardObject() const;
    void ResetRewardObject() { _rewardObject = nullptr; }

    void OpenWindow() override;
    std::string EventCurrencyID() const override { return Constants::kLotteryTickets; }
    std::string RecordCurrencyID() const override { return {}; }
    std::string CharacterID() const override { return "Pelko"; }
    std::string InstructionID() const override { return Constants::kLotteryBattlePass; }

    void Build() override;
    void Init() override;
    void OnActivated() override;
    bool CanBeShowedOnFinish() const override { return TicketsCount() > 0; }
    void OnDeactivated() override;

private:
    void ClearCustomData() override;
    void OnSourceUsed(const EntityPtr& source);
    bool CanDraw() const;
    void Grant(const std::string& rewardId, int amount);
    void TryIncreaseWheelLevel();
    void SendSpinEvent(const LotteryRewardsConfig& reward);
    void SendAction(std::string_view action, int secondsLeft, int spins,
                    const std::optional<AnalyticsService::LotterySpin>& spin = std::nullopt);

    MapLevelDataProvider& _mapLevel;
    engine::Lazy<ILotteryPresenter> _presenter;
    LotterySchedule _schedule;
    LotteryWheels _wheels;
    std::vector<int> _excludedIndices;  // set by a lesson; replaces what is off the wheel
    std::shared_ptr<game::RewardObject> _rewardObject;
    DisposableCollection _listeners;
};

}  // namespace game
