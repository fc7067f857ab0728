#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/disposables/disposable_collection.h"
#include "liveops/islands/i_island_windows.h"

namespace game {

struct EntityChainConfig;
struct ExpeditionConfig;
struct LiveOpsIslandContext;
struct LiveOpsIslandRewardConfig;
struct RewardObject;

// The goal of an event island: each item of the main chain pays when it is first found. The last one finishes the
// chain.
class LiveOpsIslandMainChainHandler {
public:
    LiveOpsIslandMainChainHandler(const ExpeditionConfig& expedition, LiveOpsIslandContext& game);

    // The board items for the last find, and for the finished chain, until their windows have closed.
    std::shared_ptr<game::RewardObject> RewardObject, FinalRewardObject;

    const EntityChainConfig& MainChainConfig() const { return _chain; }

    void Init();
    // What the windows need to tell of this find; empty when the item isn't in the main chain.
    std::optional<IIslandWindows::Find> DescribeFind(const std::string& entityId) const;
    void ResetRewardObject() { RewardObject = nullptr; }
    void ResetFinalRewardObject() { FinalRewardObject = nullptr; }
    void Release() { _subscriptions.Dispose(); }

private:
    void ReadRewards();
    void ValidateConfigs() const;
    void OnEntityExplored(const std::string& entityId);
    void FinishTheChain(bool isRepeat);
    void Pay(const LiveOpsIslandRewardConfig& reward, std::shared_ptr<game::RewardObject>& items);

    const ExpeditionConfig& _expedition;
    LiveOpsIslandContext& _game;
    const EntityChainConfig& _chain;
    std::vector<const LiveOpsIslandRewardConfig*> _rewards;  // in the order of the configs
    const LiveOpsIslandRewardConfig* _finalReward = nullptr;
    const LiveOpsIslandRewardConfig* _fallbackReward = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
