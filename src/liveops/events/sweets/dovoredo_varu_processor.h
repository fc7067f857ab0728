#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/main/base_main_live_ops_processor.h"
#include "liveops/events/sweets/dovoredo_varu_additional_reward_handler.h"
#include "liveops/events/sweets/dovoredo_varu_analytics_handler.h"
#include "liveops/events/sweets/dovoredo_varu_slot_machine_handler.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IDovoredoVaruPresenter;
struct LiveOpsContext;
struct MainLiveOpsContext;
struct RewardObject;

// The sweet machine: spent energy buys tokens, tokens spin the reels, and what they collect fills a track of rewards.
class DovoredoVaruProcessor final
    : public LiveOpsProcessor<DovoredoVaruConfig, DovoredoVaruData, BaseMainLiveOpsProcessor>,
      public ISweetsLessons {
public:
    DovoredoVaruProcessor(const DovoredoVaruConfig& config, LiveOpsContext& liveOps, MainLiveOpsContext& game,
                          engine::Lazy<IDovoredoVaruPresenter> presenter)
        : LiveOpsProcessor(config, liveOps, game), _presenter(presenter) {}
    ~DovoredoVaruProcessor() override { _listeners.Dispose(); }

    // The board items that were won. The window shows them in its gift, and then clears this.
    std::shared_ptr<game::RewardObject> RewardObject;

    // Call both only while the event runs.
    DovoredoVaruSlotMachineHandler& SlotMachine() { return *_slotMachine; }
    const DovoredoVaruAdditionalRewardHandler& AdditionalRewards() const { return *_additionalRewards; }
    DovoredoVaruAdditionalRewardHandler& AdditionalRewards() { return *_additionalRewards; }

    void AddProgress(int points);

    // Grants what the reels and the track pay, and collects the board items in RewardObject.
    void GiveRewards(const RewardEntries& rewards, std::string action);
    void SendAction(std::string_view action, std::span<const RewardEntry> rewards, int level,
                    const std::optional<AnalyticsService::LuckSpin>& spin = {}) const;

    void OverrideUseResult(std::vector<std::string> symbols) override;
    int Multiplier() const override { return _slotMachine->Multiplier(); }
    void SwitchMultiplier() override { _slotMachine->SwitchMultiplier(); }
    void ShowMultiplier() override;
    void AllowAutoSpins(bool isAllowed) override;

    void OpenWindow() override;
    std::string EventCurrencyID() const override { return Constants::kDovoredoVaruCurrency; }
    std::string RecordCurrencyID() const override { return Constants::kDovoredoVaruLogs; }
    std::string CharacterID() const override { return "Brindle"; }
    std::string InstructionID() const override { return Constants::kBrindleBattlePass; }

    void Init() override;
    void OnActivated() override;
    bool CanBeShowedOnFinish() const override { return false; }
    void OnDeactivated() override;

private:
    void ClearCustomData() override;
    RewardEntries GiveUncollectedRewards() override;
    void OnSourceUsed(const EntityPtr& source);

    engine::Lazy<IDovoredoVaruPresenter> _presenter;
    DisposableCollection _listeners;
    std::optional<DovoredoVaruSlotMachineHandler> _slotMachine;  // these three exist only while the event runs
    std::optional<DovoredoVaruAdditionalRewardHandler> _additionalRewards;
    std::optional<DovoredoVaruAnalyticsHandler> _analytics;
};

}  // namespace game
