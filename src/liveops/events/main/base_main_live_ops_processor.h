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
    // The chain and the pass, both.
    bool IsChainFinished() const final;
    const std::string& ChainID() const;
    // In its pass, or for a find.
    bool HasUnclaimedRewards() const;
    virtual std::string EventCurrencyID() const = 0;
    // Its amount is the score; empty where there is none.
    virtual std::string RecordCurrencyID() const = 0;

    // While its window plays out what has been decided, the event doesn't end.
    void SetLockState(bool isLocked);

    void ClearData() final;
    void OnLastChanceStarted() override;
    bool CanBeCompleted() const override { return !_isLocked; }

protected:
    virtual void ClearCustomData() = 0;
    // For the kind's Init and OnDeactivated.
    void InitLiveOps();
    void FinishLiveOps();
    virtual RewardEntries GiveUncollectedRewards();
    // Of the home island; 0 for a source that takes none.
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
