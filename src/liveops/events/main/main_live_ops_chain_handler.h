#pragma once

#include "framework/disposables/disposable_collection.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class MainLiveOpsBattlePassHandler;
struct GameEntityConfig;
struct MainLiveOpsConfig;
struct MainLiveOpsContext;

// The factories and generators of main events.
bool IsEventSource(const GameEntityConfig& entity);
// Removes the event's sources from the board, but leaves what they have produced there.
void DestroyEventSources(MainLiveOpsContext& game);

// The merge chain of a main event, whose last item pays the final reward.
class MainLiveOpsChainHandler {
public:
    MainLiveOpsChainHandler(const MainLiveOpsConfig& config, MainLiveOpsContext& game,
                            const MainLiveOpsBattlePassHandler& pass);
    ~MainLiveOpsChainHandler() { _subscriptions.Dispose(); }

    bool IsChainFinished = false;

    void FinishItemChain();
    // Claims the gifts for finds that the player hasn't taken, and returns them.
    RewardEntries CollectChainRewards();

private:
    const MainLiveOpsConfig& _config;
    MainLiveOpsContext& _game;
    const GameEntityConfig* _lastGenerator = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
