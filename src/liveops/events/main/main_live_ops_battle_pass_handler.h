#pragma once

#include <memory>

namespace game {

class BattlePassProcessor;
struct MainLiveOpsConfig;
struct MainLiveOpsContext;
struct RewardObject;

// The pass that is bound to a main event.
class MainLiveOpsBattlePassHandler {
public:
    MainLiveOpsBattlePassHandler(const MainLiveOpsConfig& config, MainLiveOpsContext& game)
        : _config(config), _game(game) {}

    // Null until the pass has been activated.
    BattlePassProcessor* GetProcessor() const;
    bool HasBattlePass() const { return GetProcessor() != nullptr; }
    // Also when there is none.
    bool BattlePassFinished() const;
    // Claims all that the player has reached.
    void CollectRewards();

private:
    // The event's sources have left the board at its end; a prize that is one becomes what is given for it then.
    void ReplaceSourcesAmong(std::shared_ptr<RewardObject> prizes) const;

    const MainLiveOpsConfig& _config;
    MainLiveOpsContext& _game;
    mutable BattlePassProcessor* _pass = nullptr;
};

}  // namespace game
