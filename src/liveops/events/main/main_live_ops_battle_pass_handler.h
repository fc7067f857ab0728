#pragma once

#include "framework/rewards/reward_entry.h"

namespace game {

class BattlePassProcessor;
struct MainLiveOpsConfig;
struct MainLiveOpsContext;

// The pass that is bound to a main event.
class MainLiveOpsBattlePassHandler {
public:
    MainLiveOpsBattlePassHandler(const MainLiveOpsConfig& config, MainLiveOpsContext& game)
        : _config(config), _game(game) {}

    // Null until the pass has been activated.
    BattlePassProcessor* GetProcessor() const;
    bool HasBattlePass() const { return GetProcessor() != nullptr; }
    // True also when there is no pass.
    bool BattlePassFinished() const;
    // Claims all rewards that the player has reached, and returns them.
    RewardEntries CollectRewards();

private:
    const MainLiveOpsConfig& _config;
    MainLiveOpsContext& _game;
    mutable BattlePassProcessor* _pass = nullptr;
};

}  // namespace game
