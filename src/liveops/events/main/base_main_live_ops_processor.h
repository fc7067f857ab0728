#pragma once

#include <optional>
#include <string>

#include "framework/rewards/reward_entry.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/events/main/main_live_ops_battle_pass_handler.h"
#include "liveops/events/main/main_live_ops_chain_handler.h"
#include "liveops/events/main/main_live_ops_record_handler.h"
#include "liveops/framework/base_live_ops_processor.h"

namespace game {

class GameEntity;
struct LiveOpsContext;
struct MainLiveOpsConfig;
struct MainLiveOpsContext;

// What the main events share: a currency, a merge chain, a pass, a record, and the clean-up at their end.
class BaseMainLiveOpsProcessor : public BaseLiveOpsProcessor, public IMainLiveOpsProcessor {
public:
    BaseMainLiveOpsProcessor(const MainLiveOpsConfig& config, const LiveOpsContext& liveOps, MainLiveOpsContext& game);

    const BaseLiveOpsProcessor& LiveOp() const final { return *this; }
    // Whether both the chain and the pass are finished.
    bool IsChainFinished() const final;
    const std::string& ChainID() const;
    // Whether rewards of the pass or gifts for finds wait to be claimed.
    bool HasUnclaimedRewards() const;
    virtual std::string EventCurrencyID() const = 0;
    // The currency whose amount is the score; empty for an event without a score.
    virtual std::string RecordCurrencyID() const = 0;

    // While this is locked, the event doesn't end. Its window locks it to show a result to the end.
    void SetLockState(bool isLocked);

    void ClearData() final;
    void OnLastChanceStarted() override;
    bool CanBeCompleted() const override { return !_isLocked; }

protected:
    virtual void ClearCustomData() = 0;
    // Derived classes call these in their Init and OnDeactivated.
    void InitLiveOps();
    void FinishLiveOps();
    virtual RewardEntries GiveUncollectedRewards();
    // The energy of the home island that the source took; 0 for a source without a price in it.
    static int EnergySpentOn(const GameEntity& source);

    MainLiveOpsContext& _game;

private:
    void MarkOutdatedEntities();

    const MainLiveOpsConfig& _mainConfig;
    MainLiveOpsBattlePassHandler _battlePassHandler;
    std::optional<MainLiveOpsChainHandler> _chainHandler;  // these two only during a run
    std::optional<MainLiveOpsRecordHandler> _recordHandler;
    bool _isLocked = false;
};

}  // namespace game
